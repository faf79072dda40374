import { type ComponentType, memo } from 'react';
import { useModalBehavior } from '../../ports/sheet';

interface Forms<Props> {
  screen: ComponentType<Props>;
  sheet: ComponentType<Props>;
}

/** A component that takes the form that fits the container it is drawn in. */
export function createModalComponent<Props extends object>({ screen: Screen, sheet: Sheet }: Forms<Props>) {
  return memo(function ModalComponent(props: Props) {
    return useModalBehavior() === 'sheet' ? <Sheet {...props} /> : <Screen {...props} />;
  });
}
