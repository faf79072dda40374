/*
 * Shows a notice for each mode still in the list, and drops it when it is closed.
 */
import { useState } from 'react';
import { InternalNotification } from '@/legacy-uikit';

export function NoticeSection() {
  // Closed notices come back only when the section is mounted anew. Just the tertiary one has an
  // action.
  const [modes, setModes] = useState(['warning', 'tertiary', 'neutral', 'positive', 'danger']);
  return modes.map((mode) => (
    <InternalNotification
      key={mode}
      mode={mode}
      title={`A ${mode} notice with a title that is long`}
      caption="Please check your internet connection."
      {...(mode === 'tertiary' && { action: 'Learn more', onPress() {} })}
      onClose={() => setModes(modes.filter((other) => other !== mode))}
    />
  ));
}
