/*
 * Shows a banner whose colours follow from its mode and the theme, with a title, a caption and, if
 * given, an action line and a close button. `chooseLook` returns only what a mode sets, and the
 * component fills the gaps with defaults. The whole banner takes the press, not just the action
 * line; the close button is a sibling laid over it, so closing doesn't count as a press on the
 * banner.
 */
import { Steezy, View } from '@verdane/uikit';
import { LayoutAnimation } from 'react-native';
import { t } from '@/i18n/translator';
import { Opacity } from '@/utils/appearance/layout';
import { triggerSelection } from '@/utils/phone/haptics';
import { Highlight } from './Highlight';
import { Icon } from './icons/Icon';
import { TouchableOpacity } from './primitives';
import { SText } from './Text';
import { useTheme } from './theme/ThemeProvider';
import { type LegacyColor, type LegacyTheme, RADIUS } from './theme/themes';

export interface InternalNotificationData {
  title: string;
  caption: string;
  /** "warning", "tertiary", "neutral" or "positive"; anything else means danger. */
  mode?: string;
  /** A line with a chevron that tells what a press does. */
  action?: string;
  onPress?: () => void;
  /** Shows a close button. The caller removes the banner. */
  onClose?: () => void;
}

interface Look {
  /**
   * A colour value ready for use, while the other colours here are names to be looked up in the
   * theme.
   */
  banner: string;
  text: LegacyColor;
  /**
   * Left out, it becomes "accentOrangeActive". A missing `caption` falls back to `text`, and a
   * missing `captionOpacity` leaves the caption fully opaque.
   */
  pressed?: LegacyColor;
  caption?: LegacyColor;
  captionOpacity?: number;
}

/**
 * Takes the theme as an argument instead of calling the hook, so it stays a plain function of its
 * two inputs.
 */
function chooseLook(mode: string | undefined, { colors, isDark }: LegacyTheme): Look {
  switch (mode) {
    case 'warning':
      // Dark text in every theme: the light page's colour can't be read on orange.
      return {
        banner: '#F5A73B',
        text: isDark ? 'backgroundPrimary' : 'foregroundPrimary',
        captionOpacity: 0.76,
      };
    // The one mode with a caption colour of its own; "warning" and "neutral" soften the title's
    // colour with an opacity of 0.76 instead.
    case 'tertiary':
      // The light theme's black text can't be read on the dark banner.
      return {
        banner: isDark ? '#2E3847' : colors.backgroundSecondary,
        text: 'foregroundPrimary',
        caption: 'textSecondary',
        pressed: 'backgroundQuaternary',
      };
    case 'neutral':
      return {
        banner: colors.accentPrimary,
        text: 'constantWhite',
        captionOpacity: 0.76,
        pressed: 'accentPrimaryLight',
      };
    case 'positive':
      return { banner: colors.accentPositive, text: 'backgroundPrimary' };
    // A banner without a mode ends up here as well, so leaving `mode` out gives the danger look.
    default:
      return { banner: colors.accentNegative, text: 'constantWhite' };
  }
}

/** A coloured banner above the content. */
export function InternalNotification({
  title,
  caption,
  mode,
  action,
  onPress,
  onClose,
}: InternalNotificationData) {
  // `look` keeps just the caption's colour and opacity, both of which may be undefined.
  const { banner, text, pressed = 'accentOrangeActive', ...look } = chooseLook(mode, useTheme());

  // The animation has to be requested before `onClose`, because it applies to the next layout
  // change, the one the caller causes by removing the banner. Requested afterwards, it could miss
  // that change.
  const handleClose = () => {
    triggerSelection();
    // The banners below slide up into its place.
    LayoutAnimation.easeInEaseOut();
    onClose?.();
  };

  // Without `onPress` the highlight is disabled, so a purely informative banner doesn't react to
  // touch. The title, being level with the close button, gets the extra right margin; the lines
  // below it keep the full width.
  return (
    <View style={styles.wrap}>
      <Highlight
        style={{ backgroundColor: banner }}
        background={pressed}
        isDisabled={!onPress}
        onPress={onPress}
      >
        <View style={styles.content}>
          <SText variant="label1" color={text} style={[styles.line, onClose && styles.besideClose]}>
            {title}
          </SText>
          <SText
            variant="body2"
            color={look.caption ?? text}
            style={[styles.line, { opacity: look.captionOpacity }]}
          >
            {caption}
          </SText>
          {!!action && (
            <View style={styles.action}>
              <SText variant="label2" color={text} style={styles.actionText}>
                {action}
              </SText>
              <Icon name="ic-chevron-right-12" color={text} style={styles.chevron.static} />
            </View>
          )}
        </View>
      </Highlight>
      {onClose && (
        <TouchableOpacity
          accessibilityLabel={t('accessibility.close')}
          activeOpacity={Opacity.ForSmall}
          onPress={handleClose}
          style={styles.close}
        >
          <Icon name="ic-close-16" color={text} />
        </TouchableOpacity>
      )}
    </View>
  );
}

/**
 * `overflow` clips the pressed background to the rounded corners. `actionText` may shrink so that
 * a long action leaves room for the chevron.
 */
const styles = Steezy.create({
  wrap: { marginBottom: 16, borderRadius: RADIUS.normal, overflow: 'hidden' },
  content: { paddingTop: 12, paddingBottom: 14, paddingHorizontal: 16 },
  line: { marginBottom: 4 },
  besideClose: { marginRight: 24 },
  action: { flexDirection: 'row', alignItems: 'center' },
  actionText: { marginRight: 4, flexShrink: 1 },
  chevron: { top: 2 },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    zIndex: 1000,
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
