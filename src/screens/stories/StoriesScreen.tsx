/*
 * Turns story pages into items for the stories viewer and runs the action behind a page's button.
 * A page without a button gets neither a title nor a handler for one.
 */
import { StoriesView, type StoryItem } from '@verdane/uikit';
import { linkResolverPort } from '@/navigation/links';
import { openOutsideLink } from '@/shared/outside-links/outside-links';
import { delay } from '@/utils/timing/delay';
import { ButtonAction, type StoryButton, type StoryPage } from './story-pages';

/** The sheet closes first. */
const ACTION_DELAY_MS = 500;

async function runAction({ action, payload }: StoryButton) {
  if (!payload) return;
  await delay(ACTION_DELAY_MS);
  // The resolver may come back with nothing for a payload, and then the press has no effect.
  if (action === ButtonAction.Deeplink) linkResolverPort.get()(payload)?.();
  if (action === ButtonAction.Link) await openOutsideLink(payload);
}

const toItem = ({ title, description, image, button }: StoryPage): StoryItem => ({
  title,
  description,
  image: { uri: image },
  buttonTitle: button?.title,
  onPressButton: button ? () => runAction(button) : undefined,
});

/** Stories that the app API has served. */
export function StoriesScreen({ pages }: { pages: StoryPage[] }) {
  return <StoriesView items={pages.map(toItem)} />;
}
