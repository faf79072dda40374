import { type StyleProp, View } from '@verdane/uikit';
import { memo, useEffect, useState } from 'react';
import { DARK_COLORS } from '@/legacy-uikit/theme/colors';
import { readImageColor } from '@/platform/system/image-color';

const knownColors = new Map<string, string>();

interface DominantColorBackgroundProps {
  uri?: string;
  style?: StyleProp;
}

/** A view in the colour of a picture. It keeps the colour that it has until the next one is known. */
export const DominantColorBackground = memo(function DominantColorBackground({
  uri = '',
  style,
}: DominantColorBackgroundProps) {
  const [lastColor, setLastColor] = useState<string>(DARK_COLORS.backgroundSecondary);

  useEffect(() => {
    if (!uri) return;
    let isCurrent = true;
    Promise.resolve(knownColors.get(uri) ?? readImageColor(uri)).then(
      (color) => {
        knownColors.set(uri, color);
        if (isCurrent) setLastColor(color);
      },
      // Any colour covers.
      () => {},
    );
    return () => {
      isCurrent = false;
    };
  }, [uri]);

  return <View style={[style, { backgroundColor: knownColors.get(uri) ?? lastColor }]} />;
});
