import { useMemo } from 'react';
import type { AnimationDocument } from '@/platform/views/animation/types';
import { useTheme } from '../../theme/ThemeProvider';

/** The colour that the animations are drawn in. */
const DRAWN_ACCENT = '#45AEF5';

/** A colour as it stands in a document's text: channels from 0 to 1, with three decimals. */
function channelsOf(hex: string) {
  const bytes = [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16));
  return bytes.map((byte) => Number((byte / 255).toFixed(3))).join();
}

/** The animation in the accent colour of the theme. */
export function useAccent<Document extends AnimationDocument | undefined>(document: Document): Document {
  const { accentBlue } = useTheme();
  return useMemo(() => {
    if (!document || accentBlue === DRAWN_ACCENT) return document;
    return JSON.parse(JSON.stringify(document).replaceAll(channelsOf(DRAWN_ACCENT), channelsOf(accentBlue)));
  }, [document, accentBlue]);
}
