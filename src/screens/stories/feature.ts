/*
 * Registers two story sheets, each behind its own lazy import, and the link that opens a story.
 * The link's handler is imported directly, not lazily.
 */
import type { Feature } from '@/navigation/feature';
import { late } from '@/navigation/late';
import { openStory, type StoryPage } from './story-pages';

declare module '@/utils/routes' {
  interface Routes {
    W5StoriesScreen: { onPressButton?(): void };
    StoriesScreen: { pages: StoryPage[] };
  }
}

export const storiesFeature: Feature = {
  sheets: {
    W5StoriesScreen: { component: late(() => import('./W5StoriesScreen'), 'W5StoriesScreen') },
    StoriesScreen: { component: late(() => import('./StoriesScreen'), 'StoriesScreen') },
  },
  links: {
    '/stories/:storyId': openStory,
  },
};
