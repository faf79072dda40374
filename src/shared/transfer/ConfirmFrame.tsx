import { Steezy, View } from '@verdane/uikit';
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import type Animated from 'react-native-reanimated';
import { t } from '@/i18n/translator';
import { StepScrollView } from '@/legacy-uikit/StepView/StepScrollView';
import { ActionFooter } from '../signing/ActionFooter/ActionFooter';
import { type FooterTask, useActionFooter } from '../signing/ActionFooter/useActionFooter';

interface ConfirmFrameProps {
  active: boolean;
  isPreparing: boolean;
  redirectToActivity?: boolean;
  /** "Confirm and send" if absent. */
  confirmTitle?: string;
  withCloseButton?: boolean;
  onScroll?: ComponentProps<typeof StepScrollView>['onScroll'];
  /** Signs and sends. */
  task: FooterTask;
  header: ReactNode;
  children: ReactNode;
}

/** The last step of a transfer. What the user confirms here is what is signed. */
export function ConfirmFrame(props: ConfirmFrameProps) {
  const { active, isPreparing, redirectToActivity, task, header, children } = props;
  const { confirmTitle = t('confirm_sending_submit'), withCloseButton = false } = props;
  const { footerRef, onConfirm } = useActionFooter(undefined, active);

  // The footer lies over the content, and may have more to say than usual.
  const [footerHeight, setFooterHeight] = useState(0);

  useEffect(() => {
    if (!active) footerRef.current?.reset();
  }, [active, footerRef]);

  // The recipient and the amount stand at the top, and may have changed since the last visit.
  const scrollView = useRef<Animated.ScrollView>(null);
  useEffect(() => {
    if (active) scrollView.current?.scrollTo({ y: 0, animated: false });
  }, [active]);

  return (
    <View style={styles.container}>
      <StepScrollView ref={scrollView} active={active} onScroll={props.onScroll}>
        <View style={styles.header}>{header}</View>
        {children}
        <View style={{ height: footerHeight }} />
      </StepScrollView>
      <View style={styles.footer} onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}>
        <ActionFooter
          ref={footerRef}
          confirmTitle={confirmTitle}
          withCloseButton={withCloseButton}
          isPreparing={isPreparing || !active}
          redirectToActivity={redirectToActivity}
          onPressConfirm={onConfirm(task)}
        />
      </View>
    </View>
  );
}

const styles = Steezy.create(({ colors, safeArea }) => ({
  container: { flex: 1 },
  header: { alignItems: 'center', paddingHorizontal: 16, paddingBottom: 32 },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingBottom: safeArea.bottom,
    backgroundColor: colors.backgroundPage,
  },
}));
