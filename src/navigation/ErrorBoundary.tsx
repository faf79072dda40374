/*
 * Catches what is thrown while the children are drawn and shows a page with the log and a restart
 * button. React passes the error to `getDerivedStateFromError`, whose state makes `render` choose
 * `ErrorScreen`; `refresh` clears that state and mounts the children anew. Errors in event
 * handlers and promises don't come this way.
 */
import { Button, copyText, Spacer, Steezy, Text, View } from '@verdane/uikit';
import { Component, type ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { t } from '@/i18n/translator';
import { toError } from '@/utils/errors/toError';

interface ErrorBoundaryState {
  isError: boolean;
  /**
   * Counts the restarts; it only serves to give the children's container a new key.
   */
  retry: number;
  message: string;
}

/** Puts an error screen in the place of everything beneath when drawing any of it fails. */
export class ErrorBoundary extends Component<{ children: ReactNode }, ErrorBoundaryState> {
  override state: ErrorBoundaryState = { isError: false, retry: 0, message: '' };

  /**
   * React merges this part into the state, so `retry` keeps its count across failures.
   */
  static getDerivedStateFromError(error: unknown): Partial<ErrorBoundaryState> {
    const { message, stack } = toError(error);
    return { isError: true, message: `${message} \n ----- \n ${stack}` };
  }

  /**
   * An arrow function, so that `this` still holds when the button calls it. If the children fail
   * again, React sets `isError` once more, and the next restart goes from `try-1` to `try-2`.
   */
  refresh = () => {
    this.setState(({ retry }) => ({ isError: false, retry: retry + 1, message: '' }));
  };

  /**
   * The boundary draws `ErrorScreen` itself, so an error in that isn't caught here but goes to a
   * boundary further up.
   */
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

interface ErrorScreenProps {
  /** The error log. */
  message: string;
  refresh(): void;
}

function ErrorScreen({ message, refresh }: ErrorScreenProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <View style={styles.content}>
        <View style={styles.title}>
          <Text role="heading" type="h2">
            {t('error_occurred')}
          </Text>
        </View>
        <Button title={t('copy_error_log')} onPress={copyText(message)} />
        <Spacer y={24} />
        <Button color="secondary" title={t('refresh_app')} onPress={refresh} />
      </View>
    </View>
  );
}

/**
 * The title's `flex: 1` takes the height that is left and so pushes both buttons to the bottom.
 */
const styles = Steezy.create(({ colors }) => ({
  container: { flex: 1 },
  page: { flex: 1, backgroundColor: colors.backgroundPage },
  content: { flex: 1, paddingHorizontal: 16, paddingVertical: 16 },
  title: { flex: 1, alignItems: 'center', justifyContent: 'center' },
}));
