import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The reader's way to what has just opened would cut a text short. */
const FOCUS_MS = 500;

/**
 * Lets a phone's screen reader say a text that appears, which it wouldn't notice. A browser's does, by the role "status"
 * or "alert". With `aria-live`, Android's would say it twice.
 */
export function useAnnouncement(text: string | undefined) {
  useEffect(() => {
    if (text) setTimeout(() => AccessibilityInfo.announceForAccessibility(text), FOCUS_MS);
  }, [text]);
}
