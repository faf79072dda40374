/*
 * Shows a text cut to a number of lines, with a link over its end that reveals the rest. The text
 * is first laid out in full; if that height exceeds the limit, the cut and the link appear
 * together. Pressing the link expands the text for as long as the component stays mounted.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { t } from '@/i18n/translator';
import { convertHexToRGBA } from '@/utils/appearance/colors';
import type { ThemeColor } from '../../theme/themes';
import { Text } from '../Text/Text';
import { TextTypes } from '../Text/typography';
import { TouchableOpacity } from '../TouchableOpacity/TouchableOpacity';

interface ShowMoreProps {
  text: string;
  /** Lines shown before the rest is asked for. */
  maxLines: number;
  /** Colour of the surface behind the text, as "#" and hexadecimal digits. */
  gradientColor: string;
  color?: ThemeColor;
  /**
   * Reaches only the link; a long text is cut all the same.
   */
  disabled?: boolean;
}

export const ShowMore = memo(function ShowMore(props: ShowMoreProps) {
  const { text, maxLines, gradientColor, color, disabled } = props;
  const [isOverflowing, setOverflowing] = useState(false);
  const [isExpanded, setExpanded] = useState(false);
  // Expanding wins over overflowing, so later layouts at full height change nothing.
  const isCut = isOverflowing && !isExpanded;

  // The first layout, at full length, tells whether there is anything to cut.
  const countLines = ({ nativeEvent }: LayoutChangeEvent) => {
    // Rounded because measured heights need not be exact multiples: 3.98 line heights count as 4
    // lines.
    const lines = Math.round(nativeEvent.layout.height / TextTypes.body2.lineHeight);
    // Set but never reset: the cut text reports just maxLines, and taking that as a fit would undo
    // the cut and start it over.
    if (lines > maxLines) setOverflowing(true);
  };

  return (
    <View>
      <Text type="body2" color={color} numberOfLines={isCut ? maxLines : undefined} onLayout={countLines}>
        {text}
      </Text>
      {isCut && (
        <View style={styles.overlay}>
          <LinearGradient
            colors={[convertHexToRGBA(gradientColor, 0), convertHexToRGBA(gradientColor)]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 1 }}
            style={styles.fade}
          />
          <View style={[styles.link, { backgroundColor: gradientColor }]}>
            <TouchableOpacity disabled={disabled} onPress={() => setExpanded(true)}>
              <Text type="body2" color="accentBlue">
                {t('nft_more')}
              </Text>
            </TouchableOpacity>
          </View>
        </View>
      )}
    </View>
  );
});

/**
 * The overlay covers the end of the last visible line, so the link needs the surface colour behind
 * it to stay readable.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    zIndex: 1000,
    flexDirection: 'row',
    alignItems: 'flex-end',
  },
  fade: { width: 24, height: 20 },
  link: { paddingLeft: 4 },
});
