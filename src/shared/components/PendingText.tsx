import { ns, TextTypes, View } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { SkeletonLine } from '@/legacy-uikit/Skeleton/Skeleton';

interface PendingTextProps {
  type: keyof typeof TextTypes;
  width: number;
}

/** A skeleton as high as a line of that type, so that nothing jumps when the text arrives. */
export function PendingText({ type, width }: PendingTextProps) {
  const { fontSize, lineHeight } = TextTypes[type];
  return (
    <View
      role="progressbar"
      aria-label={t('loading')}
      style={{ height: lineHeight, justifyContent: 'center' }}
    >
      <SkeletonLine width={ns(width)} height={fontSize} />
    </View>
  );
}
