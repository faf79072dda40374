import { render } from '@testing-library/react-native';
import { memo, useLayoutEffect } from 'react';
import { useEffectEvent } from './useEffectEvent';

const seen: string[] = [];

const Probe = memo(function Probe({ step, text }: { step: number; text: string }) {
  const report = useEffectEvent((at: number) => seen.push(`${at} ${text}`));
  useLayoutEffect(() => void report(step), [step]);
  return null;
});

test('an effect of a memoized component sees the latest props, and does not run for them', async () => {
  const { rerender } = await render(<Probe step={1} text="a" />);
  await rerender(<Probe step={1} text="b" />);
  await rerender(<Probe step={2} text="c" />);
  expect(seen).toEqual(['1 a', '2 c']);
});
