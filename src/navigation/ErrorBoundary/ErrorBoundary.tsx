/*
 * Swaps its children for `ErrorScreen` when drawing them throws, and mounts them afresh on
 * `refresh`. The error's log travels through the state to that screen, which hands back only the
 * wish to restart.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ErrorScreen } from './ErrorScreen';

interface ErrorBoundaryState {
  isError: boolean;
  retry: number;
  message: string;
}

/** Puts an error screen in the place of everything beneath when drawing any of it fails. */
export class ErrorBoundary extends Component<{ children: ReactNode }, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { isError: false, retry: 0, message: '' };

  /**
   * Anything can be thrown, not just errors: `throw 'x'` becomes an error with the message 'x',
   * whose stack leads here instead of to the throw.
   */
  static getDerivedStateFromError(error: unknown): Partial<ErrorBoundaryState> {
    const { message, stack } = error instanceof Error ? error : new Error(String(error));
    return { isError: true, message: `${message} \n ----- \n ${stack}` };
  }

  /**
   * Clearing `isError` and raising `retry` together makes the next drawing use a new key, so no
   * state of the failed children survives.
   */
  refresh = () => {
    this.setState(({ retry }) => ({ isError: false, retry: retry + 1, message: '' }));
  };

  override render() {
    const { isError, retry, message } = this.state;
    if (isError) {
      return <ErrorScreen message={message} refresh={this.refresh} />;
    }
    // Another key makes every screen start over.
    return (
      <View key={`try-${retry}`} style={styles.container}>
        {this.props.children}
      </View>
    );
  }
}

const styles = StyleSheet.create({ container: { flex: 1 } });
