/*
 * Adds or edits a favourite in a sheet, and asks before deleting one. Both openers lead to the
 * same component; they differ in where the domain comes from and in `isEdit`. The user can change
 * only the name: the address passes through untouched, and the domain is kept or dropped at
 * saving. Results go straight to the store, and the callbacks only report that it has happened.
 */
import { copyText, Modal, Steezy, View } from '@verdane/uikit';
import { useState } from 'react';
import { t } from '@/i18n/translator';
import { Button } from '@/legacy-uikit/Button';
import { Highlight } from '@/legacy-uikit/Highlight';
import { Input } from '@/legacy-uikit/Input/Input';
import { Text } from '@/legacy-uikit/Text';
import { openSheet } from '@/navigation/navigation';
import { useNavigation } from '@/navigation/useNavigation';
import { alerts } from '@/platform/system/alerts';
import { keyboard } from '@/platform/views/keyboard';
import { type FavoriteAddress, favoritesActions, findDomain } from '@/store/favorites/slice';
import { store } from '@/store/store';
import { isAndroid } from '@/utils/appearance/scaling';
import { maskifyTonAddress } from '@/wallet/address/helpers';

/**
 * Limits the starting name as well as the typed one, so a longer saved name opens already cut.
 */
const MAX_NAME_LENGTH = 24;

interface FavoriteSheetProps extends FavoriteAddress {
  /**
   * Chooses the title, shortens the shown address and adds the delete button. Saving is the same
   * either way.
   */
  isEdit: boolean;
  /**
   * Called after the store has the new entry and the sheet has been told to close.
   */
  onSave?(): void;
}

const open = (params: FavoriteSheetProps) =>
  openSheet({ path: 'ADD_EDIT_FAVORITE_ADDRESS', component: AddEditFavoriteAddress, params });

/**
 * `domain` stands after the spread, so the result of `findDomain` replaces the one passed in, even
 * when it is undefined.
 */
export const openAddFavorite = (favorite: FavoriteAddress) =>
  open({ ...favorite, domain: findDomain(favorite), isEdit: false });
export const openEditFavorite = (favorite: FavoriteAddress) => open({ ...favorite, isEdit: true });

/**
 * `onDeleted` runs only if the user confirms, and after the entry has left the store. The sheet
 * closes itself with it.
 */
export function confirmDeleteFavorite(favorite: FavoriteAddress, onDeleted?: () => void) {
  const question = t('send_screen_steps.address.delete_alert_text', { name: favorite.name });
  // Android gets the question as the message, other platforms as the title.
  alerts.show(isAndroid ? '' : question, isAndroid ? question : '', [
    { text: t('cancel'), style: 'cancel' },
    {
      text: t('send_screen_steps.address.suggest_actions.delete'),
      style: 'destructive',
      onPress() {
        store.dispatch(favoritesActions.deleteFavorite(favorite));
        onDeleted?.();
      },
    },
  ]);
}

export function AddEditFavoriteAddress({ address, domain, isEdit, onSave, ...props }: FavoriteSheetProps) {
  const nav = useNavigation();
  // An entry without a name starts with its domain. `save` compares against this cut form, so a
  // name of 30 characters that nobody touched still counts as unchanged.
  const givenName = (props.name || domain || '').slice(0, MAX_NAME_LENGTH);
  const [name, setName] = useState(givenName);
  // Set by an attempt to save a blank name, and cleared by the next keystroke.
  const [isFailed, setFailed] = useState(false);

  const save = () => {
    const trimmed = name.trim();
    if (!trimmed) return setFailed(true);
    keyboard.dismiss();
    // The domain belongs to the name that the sheet opened with. Opened as "alice.ton" and saved
    // so, the entry keeps its domain; saved as "bob.ton", it becomes a plain label for the
    // address. Typing the old name again brings the domain back.
    const keptDomain = trimmed === givenName ? domain : undefined;
    store.dispatch(favoritesActions.updateFavorite({ name: trimmed, address, domain: keptDomain }));
    nav.goBack();
    onSave?.();
  };

  return (
    <Modal>
      <Modal.Header title={t(isEdit ? 'add_edit_favorite.edit_title' : 'add_edit_favorite.add_title')} />
      <Modal.Content safeArea>
        <View style={styles.content}>
          <Input
            component={Modal.Input}
            placeholder={t('add_edit_favorite.name_placeholder')}
            value={name}
            onChangeText={(text) => {
              setName(text);
              setFailed(false);
            }}
            onSubmitEditing={save}
            isFailed={isFailed}
            maxLength={MAX_NAME_LENGTH}
            returnKeyType="done"
            autoFocus
          />
          <Highlight style={styles.block} onPress={copyText(address, t('address_copied'))}>
            <View style={[styles.address, isEdit && styles.inOneRow]}>
              <Text color="foregroundSecondary">{t('add_edit_favorite.address_label')}</Text>
              <Text variant="label1">{isEdit ? maskifyTonAddress(address) : address}</Text>
            </View>
          </Highlight>
          <View style={styles.buttons}>
            {isEdit && (
              <Button
                mode="secondary"
                style={styles.button}
                onPress={() => confirmDeleteFavorite({ name, address, domain }, nav.goBack)}
              >
                {t('add_edit_favorite.delete')}
              </Button>
            )}
            <Button style={styles.button} onPress={save}>
              {t('add_edit_favorite.save')}
            </Button>
          </View>
        </View>
      </Modal.Content>
    </Modal>
  );
}

const styles = Steezy.create(({ colors, corners }) => ({
  content: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 },
  block: { overflow: 'hidden', borderRadius: corners.medium, backgroundColor: colors.backgroundContent },
  address: { padding: 16 },
  inOneRow: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: 16, marginTop: 16 },
  button: { flex: 1 },
}));
