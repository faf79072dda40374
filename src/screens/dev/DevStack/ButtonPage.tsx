import { Children, Fragment, isValidElement, type ReactNode } from 'react';
import { DevSeparator } from '@/legacy-uikit/primitives';
import { Screen } from '@/legacy-uikit/Screen/Screen';
import { DevScreen } from './DevScreen';

/** A column of buttons that try something out. */
export const ButtonPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <DevScreen title={title}>
    <Screen.ScrollView>
      {Children.toArray(children).map((button, index) => (
        <Fragment key={isValidElement(button) ? button.key : index}>
          {index > 0 && <DevSeparator />}
          {button}
        </Fragment>
      ))}
      <DevSeparator />
    </Screen.ScrollView>
  </DevScreen>
);
