import { Icon, type IconNames, List, Steezy, Text, View } from '@verdane/uikit';
import { Children, type ReactNode } from 'react';
import { PopupSelect } from '@/legacy-uikit/popups/PopupSelect';
import type { PlainRouteName } from '@/utils/routes';

/** A list whose first row may be missing: no separator is left above the next. */
export function Group({ children }: { children: ReactNode }) {
  return <List>{Children.toArray(children)}</List>;
}

interface RowProps {
  title: string;
  /** Follows the title. */
  mark?: ReactNode;
  icon?: IconNames;
  /** The current choice, in place of an icon. */
  value?: string;
  navigate?: PlainRouteName;
  onPress?(): void;
}

export function Row({ title, mark, icon, value, ...action }: RowProps) {
  return (
    <List.Item
      {...action}
      title={
        <View style={styles.title}>
          <Text type="label1" numberOfLines={1} style={!!mark && styles.whole.static}>
            {title}
          </Text>
          {mark}
        </View>
      }
      rightContent={
        icon ? (
          <Icon name={icon} color="accentBlue" style={styles.icon.static} />
        ) : (
          <Text type="label1" color="accentBlue">
            {value}
          </Text>
        )
      }
    />
  );
}

interface SelectRowProps<Item extends string> {
  title: string;
  items: readonly Item[];
  selected: Item;
  getLabel?(item: Item): string;
  onChange(item: Item): void;
}

/** A row that offers its choices in a pop-up. */
export function SelectRow<Item extends string>({
  title,
  getLabel = String,
  ...select
}: SelectRowProps<Item>) {
  return (
    <PopupSelect
      {...select}
      width={176}
      keyExtractor={String}
      renderItem={(item) => <Text type="label1">{getLabel(item)}</Text>}
    >
      <Row title={title} value={getLabel(select.selected)} />
    </PopupSelect>
  );
}

const styles = Steezy.create({
  title: { flexDirection: 'row', alignItems: 'center' },
  // A long mark is cut, not the title.
  whole: { flexShrink: 0 },
  // The icon is taller than a line of text, and the row isn't to grow.
  icon: { marginVertical: -2 },
});
