/*
 * Shows a transfer's encrypted comment, as a line of the detail sheet or as a bubble in a history
 * row. The decrypted text is read from the store, so it appears here once `startDecryption` has
 * saved it there. Until then a placeholder takes its place under a spoiler, and a tap starts the
 * decryption.
 */
import {
  copyText,
  Icon,
  isIOS,
  List,
  ListItemContent,
  Steezy,
  type StyleProp,
  Text,
  TouchableOpacity,
  View,
} from '@verdane/uikit';
import { memo } from 'react';
import { t } from '@/i18n/translator';
import { SpoilerView } from '@/legacy-uikit/SpoilerView';
import { useDecryptedComment } from '@/store/encrypted-comments/store';
import { type EncryptedMessage, getPlaceholder, startDecryption } from './decryption';
import { SpoilerViewMock, type SpoilerViewMockProps } from './SpoilerViewMock';

export enum EncryptedCommentLayout {
  /** A line of the detail sheet. */
  LIST_ITEM = 0,
  /** Inside a row of the history. */
  BUBBLE = 1,
}

export interface EncryptedCommentProps extends EncryptedMessage {
  layout: EncryptedCommentLayout;
  /** For the bubble, in place of its row's tint. */
  backgroundStyle?: StyleProp;
}

export const EncryptedComment = memo(function EncryptedComment(props: EncryptedCommentProps) {
  // What remains in `message` is just the `EncryptedMessage` part, which `startDecryption` takes
  // whole.
  const { layout, backgroundStyle, ...message } = props;
  const decrypted = useDecryptedComment(message.actionId, message.encryptedComment);
  // Compared with `undefined`, not by truthiness: a comment that decrypts to an empty text counts
  // as revealed.
  const isHidden = decrypted === undefined;
  const text = decrypted ?? getPlaceholder(message.encryptedComment);
  const decrypt = () => startDecryption(message);

  if (layout === EncryptedCommentLayout.LIST_ITEM) {
    // One line, two taps: the first decrypts, and once the text is there a tap copies it.
    return (
      <List.Item
        onPress={isHidden ? decrypt : copyText(decrypted)}
        title={
          <View style={styles.title}>
            <Text color="textSecondary">{t('transactionDetails.comment')}</Text>
            <Icon name="ic-lock-16" color="accentGreen" />
          </View>
        }
        value={
          <View style={styles.value}>
            <Spoiler isOn={isHidden} mockText={t('encryptedComments.show')} mockTextType="label1">
              <Text type="label1" textAlign="right">
                {text}
              </Text>
            </Spoiler>
          </View>
        }
      />
    );
  }

  const bubble = (
    <ListItemContent style={[styles.bubble, backgroundStyle]}>
      {/* A recycled row must not fade another comment in. */}
      <Spoiler key={message.actionId} isOn={isHidden} withIcon>
        <Text type="body2">{text}</Text>
      </Spoiler>
    </ListItemContent>
  );
  // Only a hidden bubble takes taps. Once revealed it is a plain view, so that it no longer
  // catches the touches meant for the row around it.
  return isHidden ? (
    <TouchableOpacity
      accessibilityLabel={t('encryptedComments.encryptedComment')}
      style={styles.place}
      onPress={decrypt}
    >
      {bubble}
    </TouchableOpacity>
  ) : (
    <View style={styles.place}>{bubble}</View>
  );
});

/**
 * The iOS effect lies over the children, so there the placeholder's length shows. The mock leaves
 * the children out while it is on, and it alone uses the icon and the mock text.
 */
const Spoiler = (props: SpoilerViewMockProps) =>
  isIOS ? <SpoilerView isOn={props.isOn}>{props.children}</SpoilerView> : <SpoilerViewMock {...props} />;

const styles = Steezy.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  value: { maxWidth: 200 },
  place: { alignSelf: 'flex-start', maxWidth: '100%', marginTop: 8 },
  bubble: { paddingHorizontal: 12, paddingVertical: 8, borderRadius: 18 },
});
