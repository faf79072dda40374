/*
 * Draws the bottom strip of a signing sheet as four stacked layers, of which the current footer
 * state shows one at most. The parent moves that state through the handle in `ref`, while props
 * settle only how the confirm control looks and behaves. A confirmation goes out through
 * `onPressConfirm`, and the parent answers it with loading, success or error. Once the success
 * mark has had its time, the footer closes its sheet and then calls `onDone`.
 */
import { Button, Icon, Loader, SlideButton, Steezy, Text, TransitionOpacity, View } from '@verdane/uikit';
import type { ReactNode, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { t } from '@/i18n/translator';
import { useAnnouncement } from '@/utils/hooks/useAnnouncement';
import { useEffectEvent } from '@/utils/hooks/useEffectEvent';
import { faint, useTapGuard } from '../useTapGuard';
import { useCloseFooter } from './useCloseFooter';
import { type ActionFooterRef, FooterState, useFooterState } from './useFooterState';

export interface ActionFooterProps {
  ref?: Ref<ActionFooterRef>;
  /**
   * The result is dropped, a promise included, so the handler has to deal with its own failures.
   */
  onPressConfirm?(): unknown;
  /** A slide to confirm instead of buttons. */
  withSlider?: boolean;
  /** There is nothing to confirm yet. */
  isPreparing?: boolean;
  disabled?: boolean;
  /**
   * Has no effect with `withSlider`, which draws no cancel button; `confirmTitle` and `secondary`
   * are ignored there too.
   */
  withCloseButton?: boolean;
  confirmTitle?: string;
  secondary?: boolean;
  /** Shown while the task runs, instead of a spinner. */
  loader?: ReactNode;
  /** Opens the activity tab after a success. */
  redirectToActivity?: boolean;
  /** Replaces the footer's own closing, the redirect included. */
  onCloseModal?(): void;
  /** `onDone` runs after a success, once the sheet has been told to close. */
  responseOptions?: { onDone?(): void };
}

/** The bottom of every sheet that signs: the confirm control, then a spinner, then the outcome. */
export function ActionFooter({ ref, ...props }: ActionFooterProps) {
  const { withSlider, withCloseButton = true, redirectToActivity = true } = props;
  const close = useCloseFooter(props.onCloseModal);
  // Runs 1750 ms after the state becomes SUCCESS, with the props of the latest render. `close`
  // does nothing if the footer has unmounted by then, but `onDone` still runs.
  const { state, errorText, loadingNote, notice } = useFooterState(ref, () => {
    close({ toActivity: redirectToActivity });
    props.responseOptions?.onDone?.();
  });
  // RETURN has no entry, so nothing is announced for it.
  const texts: Partial<Record<FooterState, string>> = {
    [FooterState.INITIAL]: notice?.text,
    [FooterState.LOADING]: loadingNote,
    [FooterState.SUCCESS]: t('nft_operation_success'),
    [FooterState.ERROR]: errorText,
  };
  useAnnouncement(texts[state]);

  const isOffered = state === FooterState.INITIAL;
  // The notice outlives the states that hide it: after an error with a duration, the return to
  // INITIAL shows it again unless it was cleared meanwhile.
  const shownNotice = isOffered ? notice : undefined;
  // The guard gets the notice object, not its text, so a new notice with the same words still
  // counts as a change.
  const isWaiting = useTapGuard(isOffered && !props.isPreparing && !props.disabled, shownNotice);
  // With `disabled` set, the control's own disabled look is left to stand alone. During loading or
  // an outcome this is false, so the control isn't dimmed while its layer fades out.
  const look = isOffered && isWaiting && !props.disabled && faint;

  // A finger may already be down when the control is disabled.
  const confirm = useEffectEvent(() => {
    if (!isWaiting) props.onPressConfirm?.();
  });

  return (
    <>
      {shownNotice && (
        <View role="alert" style={styles.notice}>
          <Text type="body2" textAlign="center">
            {shownNotice.text}
          </Text>
        </View>
      )}
      <View style={styles.footer}>
        <TransitionOpacity isVisible={isOffered} entranceAnimation={false} style={layer}>
          {withSlider ? (
            <View style={look}>
              <SlideButton
                text={t('nft_operation_slide_to_confirm')}
                disabled={isWaiting}
                onSuccessSlide={confirm}
              />
            </View>
          ) : (
            <View style={styles.buttons}>
              {withCloseButton && (
                <Button
                  title={t('cancel')}
                  color="secondary"
                  style={button}
                  onPress={() => close({ toActivity: false })}
                />
              )}
              <Button
                title={props.confirmTitle ?? t('nft_confirm_operation')}
                color={props.secondary ? 'secondary' : 'primary'}
                disabled={isWaiting}
                style={[button, look]}
                onPress={confirm}
              />
            </View>
          )}
        </TransitionOpacity>
        <Display isVisible={state === FooterState.LOADING} role="status">
          {props.loader ?? <Loader size="medium" />}
          {loadingNote && (
            <Text type="body2" color="textSecondary" textAlign="center" numberOfLines={2}>
              {loadingNote}
            </Text>
          )}
        </Display>
        <Display isVisible={state === FooterState.SUCCESS} role="status">
          <Icon name="ic-checkmark-circle-32" color="accentGreen" />
          <Text type="label2" color="accentGreen">
            {t('nft_operation_success')}
          </Text>
        </Display>
        <Display isVisible={state === FooterState.ERROR} role="alert">
          <Icon name="ic-exclamationmark-circle-32" color="accentRed" />
          <Text type="label2" color="accentRed" textAlign="center" numberOfLines={3}>
            {errorText}
          </Text>
        </Display>
      </View>
    </>
  );
}

export { ActionFooter as NFTOperationFooter };

/**
 * A layer for one state after the confirm control; `role` is "alert" for the error and "status"
 * for progress and success.
 */
function Display(props: { isVisible: boolean; role: 'status' | 'alert'; children: ReactNode }) {
  return (
    <TransitionOpacity isVisible={props.isVisible} style={layer}>
      <View role={props.role} style={styles.display}>
        {props.children}
      </View>
    </TransitionOpacity>
  );
}

/**
 * Each layer fills the footer absolutely, so they overlap and a change of state moves nothing.
 */
const { layer, button } = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, justifyContent: 'center', paddingHorizontal: 16 },
  button: { flex: 1 },
});

/**
 * `footer` needs its fixed height, since absolutely placed layers give it none. The notice sits
 * outside it and adds its own height above.
 */
const styles = Steezy.create(({ colors, corners }) => ({
  notice: {
    marginTop: 16,
    marginHorizontal: 16,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: corners.medium,
    backgroundColor: colors.backgroundContentTint,
  },
  footer: { height: 88 },
  buttons: { flexDirection: 'row', gap: 8 },
  display: { alignItems: 'center', gap: 4 },
}));
