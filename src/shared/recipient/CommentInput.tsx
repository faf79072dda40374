/*
 * Renders the comment field of a transfer, with a line of explanation beneath it. The parent owns
 * the text and the encryption flag; what is typed goes up through the setters and comes back as
 * props, from which the label, colours and explanation follow. The one piece of local state
 * remembers that a required comment was cleared.
 */
import { Steezy, type TextInputRef } from '@verdane/uikit';
import { memo, type Ref, useState } from 'react';
import { t } from '@/i18n/translator';
import { FormItem } from '@/legacy-uikit/Input/FormItem';
import { Input } from '@/legacy-uikit/Input/Input';
import { SText, Text } from '@/legacy-uikit/Text';

export interface CommentInputProps {
  innerRef?: Ref<TextInputRef>;
  comment: string;
  isCommentRequired: boolean;
  isCommentValid: boolean;
  isAbleToEncryptComment: boolean;
  isCommentEncrypted: boolean;
  setComment(comment: string): void;
  setCommentEncrypted(update: (isEncrypted: boolean) => boolean): void;
  onSubmit(): void;
}

function getLabel({ isCommentRequired, isCommentEncrypted }: CommentInputProps) {
  // The requirement outranks encryption: a required comment keeps this label even while it is
  // encrypted.
  if (isCommentRequired) return t('send_screen_steps.comfirm.comment_label_required');
  return t(`send_screen_steps.comfirm.${isCommentEncrypted ? 'comment_label_encrypted' : 'comment_label'}`);
}

export const CommentInput = memo(function CommentInput(props: CommentInputProps) {
  const { comment, isCommentRequired, isCommentValid } = props;
  // Separates a field that was cleared from one not filled in yet, so a required comment doesn't
  // look failed before the user has typed.
  const [wasEmptied, setEmptied] = useState(false);
  // Setting state during render makes React render again at once. Without this, the field would
  // stay marked as failed after a change to a recipient that needs no comment.
  if (wasEmptied && !isCommentRequired) setEmptied(false);

  return (
    <FormItem>
      <Input
        innerRef={props.innerRef}
        label={getLabel(props)}
        value={comment}
        onChangeText={(text) => {
          setEmptied(isCommentRequired && text === '');
          props.setComment(text);
        }}
        onSubmitEditing={props.onSubmit}
        isFailed={wasEmptied || !isCommentValid}
        isSuccessful={props.isCommentEncrypted}
        withPasteButton={isCommentRequired}
        multiline
        blurOnSubmit
        returnKeyType="next"
      />
      {(comment !== '' || isCommentRequired) && <Explanation {...props} />}
    </FormItem>
  );
});

function Explanation(props: CommentInputProps) {
  const { comment, isCommentEncrypted: isEncrypted } = props;
  // An invalid comment gets the alert alone, so the encryption switch is gone until the text is
  // corrected.
  if (!props.isCommentValid) {
    return (
      <SText role="alert" variant="body2" color="accentNegative" style={styles.explanation}>
        {t('send_screen_steps.comfirm.comment_ascii_text')}
      </SText>
    );
  }

  // Encryption that is on can always be turned off, also where it turned out to be impossible.
  const hasSwitch = comment !== '' && (props.isAbleToEncryptComment || isEncrypted);
  return (
    <SText variant="body2" color="foregroundSecondary" style={styles.explanation}>
      {props.isCommentRequired ? (
        <Text variant="body2" color="accentOrange">
          {t('send_screen_steps.comfirm.comment_required_text')}
        </Text>
      ) : (
        t(
          `send_screen_steps.comfirm.${isEncrypted ? 'comment_description_encrypted' : 'comment_description'}`,
        )
      )}{' '}
      {hasSwitch && (
        <Text
          role="button"
          variant="body2"
          color="accentPrimary"
          onPress={() => props.setCommentEncrypted((wasEncrypted) => !wasEncrypted)}
        >
          {t(`send_screen_steps.comfirm.${isEncrypted ? 'comment_decrypt' : 'comment_encrypt'}`)}
        </Text>
      )}
    </SText>
  );
}

const styles = Steezy.create({
  explanation: { marginTop: 12 },
});
