/*
 * Offers the actions for one suggestion behind a "more" button. Favourites can be edited or
 * deleted, other entries added to the favourites or hidden. The chosen action is looked up in a
 * table and gets the entry's name, address and domain.
 */
import { Steezy, TouchableOpacity } from '@verdane/uikit';
import type { SharedValue } from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { Icon } from '@/legacy-uikit/icons/Icon';
import { PopupSelect } from '@/legacy-uikit/popups/PopupSelect';
import { Text } from '@/legacy-uikit/Text';
import { keyboard } from '@/platform/views/keyboard';
import { type FavoriteAddress, favoritesActions } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { maskifyTonAddress } from '@/wallet/address/helpers';
import { type SuggestedAddress, SuggestedAddressType } from '../types';
import { confirmDeleteFavorite, openAddFavorite, openEditFavorite } from './AddEditFavoriteAddress';

/**
 * Each value is also the end of a translation key under `suggest_actions`, so a new action needs a
 * text there.
 */
type SuggestAction = 'add' | 'hide' | 'edit' | 'delete';

/**
 * The `Record` type makes the compiler demand a handler for each action.
 */
const actions: Record<SuggestAction, (entry: FavoriteAddress) => unknown> = {
  add: openAddFavorite,
  // Hiding works by address alone, without regard to the name.
  hide: ({ address }) => store.dispatch(favoritesActions.hideRecentAddress(address)),
  edit: openEditFavorite,
  delete: confirmDeleteFavorite,
};

/** The "more" button of a favourite or a recent recipient. */
export function SuggestMenu({
  suggest,
  scrollY,
}: {
  suggest: SuggestedAddress;
  scrollY: SharedValue<number>;
}) {
  // A recent recipient may have no name. The empty default suits the handlers, which take a
  // `FavoriteAddress`, and lets the accessibility label fall back to the short address.
  const { type, name = '', address, domain } = suggest;
  return (
    <PopupSelect<SuggestAction>
      items={type === SuggestedAddressType.FAVORITE ? ['edit', 'delete'] : ['add', 'hide']}
      keyExtractor={(action) => action}
      renderItem={(action) => (
        <Text variant="label1">{t(`send_screen_steps.address.suggest_actions.${action}`)}</Text>
      )}
      autoWidth
      scrollY={scrollY}
      onChange={(action) => actions[action]({ name, address, domain })}
    >
      <TouchableOpacity
        accessibilityLabel={t('send_screen_steps.address.more_actions', {
          name: name || maskifyTonAddress(address),
        })}
        style={styles.button}
        onPress={keyboard.dismiss}
      >
        <Icon name="ic-ellipsis-16" color="foregroundSecondary" />
      </TouchableOpacity>
    </PopupSelect>
  );
}

/**
 * The padding widens the touch area around the small icon.
 */
const styles = Steezy.create({
  button: { padding: 12 },
});
