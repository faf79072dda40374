/*
 * Shows a list of actions in a modal panel that opens at its trigger. The menu counts its rows for
 * `usePopup`, which computes the panel's height from them, and hands each row a way to close the
 * panel. A pressed row closes the panel first, if it should, and then runs its action.
 */
import { Steezy, View } from '@verdane/uikit';
import {
  Children,
  cloneElement,
  Fragment,
  isValidElement,
  memo,
  type ReactElement,
  type ReactNode,
} from 'react';
import { ScrollView } from 'react-native';
import { ns } from '@/utils/appearance/scaling';
import { delay } from '@/utils/timing/delay';
import { Highlight } from '../Highlight';
import { Separator } from '../List/Separator';
import { SText } from '../Text';
import { PopupPanel, PopupTrigger, PopupWindow } from './PopupPanel';
import { usePopup } from './usePopup';
import { SCALE_DURATION } from './usePopupAnimation';

interface PopupMenuProps {
  /** The trigger. Its `onPress` is replaced. */
  children: ReactElement<{ onPress?: () => void }>;
  /** `PopupMenuItem`s; what isn't an element leaves no row. */
  items: ReactNode[];
  /** Added to the trigger's top. */
  topOffset?: number;
  align?: 'flex-end' | 'flex-start';
  width?: number;
}

/** A short list of actions that opens at a header button. */
export const PopupMenu = memo(function PopupMenu(props: PopupMenuProps) {
  const { children: trigger, items, topOffset = 0, align = 'flex-end', width = 160 } = props;
  // `toArray` gives each child a key and drops null and booleans; the filter drops text. The count
  // must match the rows drawn, since the panel's height comes from it. A fragment would count as
  // one row, whatever it holds.
  const rows = Children.toArray(items).filter(isValidElement<PopupMenuItemProps>);
  const anchor = align === 'flex-end' ? 'top-right' : 'top-left';
  const popup = usePopup({ anchor, width: ns(width), topOffset, rowCount: rows.length });

  return (
    <>
      <PopupTrigger popup={popup}>{cloneElement(trigger, { onPress: popup.show })}</PopupTrigger>
      <PopupWindow popup={popup}>
        <PopupPanel popup={popup}>
          <ScrollView alwaysBounceVertical={false} showsVerticalScrollIndicator={false}>
            {rows.map((row, index) => (
              <Fragment key={row.key}>
                {index > 0 && <Separator />}
                {cloneElement(row, { onCloseMenu: () => popup.hide() })}
              </Fragment>
            ))}
          </ScrollView>
        </PopupPanel>
      </PopupWindow>
    </>
  );
});

interface PopupMenuItemProps {
  text: string;
  icon?: ReactNode;
  onPress?: () => void;
  /**
   * Without it the panel stays open after a press.
   */
  shouldCloseMenu?: boolean;
  /** Runs the action once the panel is gone. */
  waitForAnimationEnd?: boolean;
  /** Set by the menu. */
  onCloseMenu?: () => void;
}

export const PopupMenuItem = memo(function PopupMenuItem(props: PopupMenuItemProps) {
  // The order matters: the close starts first, and the wait of 200 + 50 ms outlasts the shrinking,
  // so that the action doesn't run while the modal is still up. Without `waitForAnimationEnd` the
  // action runs while the panel shrinks.
  const handlePress = async () => {
    if (props.shouldCloseMenu) props.onCloseMenu?.();
    if (props.waitForAnimationEnd) await delay(SCALE_DURATION + 50);
    props.onPress?.();
  };

  return (
    <Highlight accessibilityRole="menuitem" background="backgroundQuaternary" onPress={handlePress}>
      <View style={styles.row}>
        <SText variant="label1" numberOfLines={1} style={styles.text}>
          {props.text}
        </SText>
        <View style={styles.icon}>{props.icon}</View>
      </View>
    </Highlight>
  );
});

const styles = Steezy.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  text: { flex: 1 },
  icon: { width: 16, height: 16 },
});
