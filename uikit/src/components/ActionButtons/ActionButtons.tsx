import { memo } from 'react';
import { Steezy } from '../../steezy/steezy';
import { Separators } from '../Separators/Separators';
import { View } from '../View/View';
import { ActionButton, type ActionButtonProps } from './ActionButton';

export interface ActionButtonItem extends Omit<ActionButtonProps, 'inRow'> {
  id: string;
  /** False leaves the entry out. */
  visible?: boolean;
}

export interface ActionButtonsProps {
  buttons: readonly (ActionButtonItem | null | undefined | false)[];
}

/** A screen's main actions, up to three in a row. */
export const ActionButtons = memo(function ActionButtons({ buttons }: ActionButtonsProps) {
  const shown = buttons.filter((button) => !!button).filter(({ visible = true }) => visible);
  return (
    <View style={styles.grid}>
      {shown.length > 0 && <Separators numOfActions={shown.length} />}
      {shown.map(({ id, visible, ...button }) => (
        <ActionButton key={id} {...button} inRow={Math.min(shown.length, 3)} />
      ))}
    </View>
  );
});

const styles = Steezy.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingBottom: 19.5,
    // Three thirds can add up to a trace more than the whole, which would take the last cell to a new row.
    marginRight: -1,
  },
});
