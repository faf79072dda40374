import { createElement } from 'react';
import { Switch as BrowserSwitch, type SwitchProps } from 'react-native';
import type { PlatformSwitch } from './switch';

/** On a phone, flipping a switch doesn't press the row that it stands in. */
const ownClicks = { onClick: (event: Event) => event.stopPropagation() };

/** In a browser the thumb has a colour of its own while the switch is on, and nothing shows that it is disabled. */
export const Switch: PlatformSwitch = ({ thumbColor = '#FFFFFF', style, ...props }: SwitchProps) => {
  const thumb = { thumbColor, activeThumbColor: thumbColor };
  return createElement(BrowserSwitch, {
    ...props,
    ...thumb,
    ...ownClicks,
    style: [style, { opacity: props.disabled ? 0.5 : 1 }],
  });
};
