import { Icon, List, Steezy } from '@verdane/uikit';
import type { ReactNode } from 'react';

interface ChoiceRowProps {
  title: ReactNode;
  subtitle?: string;
  checked: boolean;
  onPress(): void;
}

/** One of a list's alternatives; the chosen one has a check mark. */
export function ChoiceRow(props: ChoiceRowProps) {
  const mark = <Icon name="ic-donemark-thin-28" color="accentBlue" style={styles.mark.static} />;
  return <List.Item {...props} role="radio" rightContent={props.checked && mark} />;
}

// The mark is taller than a line of text, and the row isn't to grow.
const styles = Steezy.create({ mark: { marginVertical: -2 } });
