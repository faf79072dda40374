import type { ComponentType } from 'react';
import { ErrorBoundary } from '../ErrorBoundary/ErrorBoundary';
import { RootStackContext } from './RootStackContext';

interface Stacks {
  RootStack: ComponentType;
  ModalStack: ComponentType;
}

/** The app's stack: modals above the root stack, and an error screen for when drawing either fails. */
export function withModalStack({ RootStack, ModalStack }: Stacks) {
  // biome-ignore lint/correctness/noComponentHookFactories: called once, while the app's stack is loaded
  return function AppStack() {
    return (
      <ErrorBoundary>
        <RootStackContext value={RootStack}>
          <ModalStack />
        </RootStackContext>
      </ErrorBoundary>
    );
  };
}
