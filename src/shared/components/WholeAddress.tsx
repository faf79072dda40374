import { Text } from '@verdane/uikit';
import type { ComponentProps } from 'react';
import { monospace } from '@/platform/views/monospace';

interface WholeAddressProps extends Pick<ComponentProps<typeof Text>, 'color' | 'textAlign'> {
  address: string;
  fontSize: number;
}

/** Every character, in two even lines: left to itself, an address would break at any of its hyphens. */
export function WholeAddress({ address, fontSize, ...props }: WholeAddressProps) {
  const half = Math.ceil(address.length / 2);
  return (
    <Text {...props} fontSize={fontSize} lineHeight={fontSize + 6} style={monospace}>
      {`${address.slice(0, half)}\n${address.slice(half)}`}
    </Text>
  );
}
