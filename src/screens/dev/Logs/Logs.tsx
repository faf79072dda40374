/*
 * Reads the log from the store, turns each entry into display text and draws it as one section of
 * a list. Pressing a row copies the whole entry, including what the row cuts off.
 */
import { copyText, Screen, Steezy, Text, View } from '@verdane/uikit';
import { useMemo } from 'react';
import { RoundedSectionList } from '@/legacy-uikit/List/RoundedSectionList';
import { NavBar } from '@/legacy-uikit/NavBar/NavBar';
import { useAppSelector } from '@/store/hooks';
import { describeRow, type LogRow, toLogRow } from './log-rows';

/** The in-app log, the newest entry first. */
export function Logs() {
  const logs = useAppSelector((state) => state.main.logs);
  // Rows are rebuilt only when the logs array is a new one; an entry pushed into the same array
  // would not show up.
  const sections = useMemo(() => [{ data: logs.map(toLogRow) }], [logs]);

  return (
    <Screen>
      <NavBar>Logs</NavBar>
      <RoundedSectionList
        sections={sections}
        renderItem={(row) => <Entry {...row} />}
        onItemPress={(row) => copyText(describeRow(row))()}
        contentContainerStyle={styles.content}
      />
    </Screen>
  );
}

/**
 * Only null leaves the trace line out. The message is cut at three lines and the trace at one.
 */
const Entry = ({ time, screen, message, trace }: LogRow) => (
  <View style={styles.entry}>
    <Text type="body3" color="textSecondary">{`${time} on ${screen}`}</Text>
    <Text type="body2" numberOfLines={3}>
      {message}
    </Text>
    {trace !== null && (
      <Text type="body3" color="textSecondary" numberOfLines={1}>
        {trace}
      </Text>
    )}
  </View>
);

const styles = Steezy.create(({ safeArea }) => ({
  content: { paddingBottom: safeArea.bottom + 16 },
  entry: { gap: 4, padding: 16 },
}));
