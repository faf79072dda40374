import { List } from '@verdane/uikit';
import type { PopularApp } from '../apps-list';
import { AppIcon } from './AppIcon';
import { openApp } from './openApp';

/** An app of the catalogue, as a row that opens it. */
export function PopularAppCell({ app }: { app: PopularApp }) {
  return (
    <List.Item
      leftContent={<AppIcon uri={app.icon} />}
      title={app.name}
      subtitle={app.description}
      subtitleNumberOfLines={2}
      chevron
      onPress={() => openApp(app)}
    />
  );
}
