/*
 * Shows three fixed story pages about the W5 contract and sets a stored flag when the viewer
 * closes. The caller's `onPressButton` decides whether the last page has a button.
 */
import { StoriesView, type StoryItem } from '@verdane/uikit';
import { t } from '@/i18n/translator';
import { useNavigation } from '@/navigation/useNavigation';
import { DevFeature, isDevFeatureEnabled, useDevFeaturesToggle } from '@/store/dev-features';

/**
 * The store only offers a toggle, so without the check a second viewing would clear the flag
 * again.
 */
function markAsShown() {
  if (!isDevFeatureEnabled(DevFeature.W5StoriesShown)) {
    useDevFeaturesToggle.getState().actions.toggleFeature(DevFeature.W5StoriesShown);
  }
}

/** What the W5 contract brings. With `onPressButton` the last page offers to add such a wallet, and stays. */
export function W5StoriesScreen({ onPressButton }: { onPressButton?(): void }) {
  const nav = useNavigation();
  const items: StoryItem[] = [
    {
      title: t('w5_stories.2.title'),
      description: t('w5_stories.2.description'),
      image: require('@verdane/uikit/assets/stories/usdt.png'),
    },
    {
      title: t('w5_stories.1.title'),
      description: t('w5_stories.1.description'),
      image: require('@verdane/uikit/assets/stories/messages.png'),
    },
    {
      title: t('w5_stories.3.title'),
      description: t('w5_stories.3.description'),
      image: require('@verdane/uikit/assets/stories/phrase.png'),
      buttonTitle: onPressButton && t('w5_stories.4.button'),
      onPressButton,
    },
  ];

  // Without a button, the end of the last page leads back; with one, `onEnd` is left out.
  return <StoriesView items={items} onEnd={onPressButton ? undefined : nav.goBack} onClose={markAsShown} />;
}
