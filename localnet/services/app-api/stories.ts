/*
 * Keeps short illustrated stories under an id and returns their pages with a picture address in
 * place of the icon and hue. An unknown id gives undefined, which the caller has to handle.
 */
import { drawing } from '../pictures/drawings';

interface Page {
  title: string;
  description: string;
  icon: string;
  hue: number;
  button?: { title: string; action: 'deeplink' | 'link'; payload: string };
}

/**
 * The key is the id that a request names, and the pages go out in the order they have here.
 */
const stories: Readonly<Record<string, Page[]>> = {
  battery: [
    {
      title: 'Fees, paid ahead',
      description: 'Charge the battery once and send tokens without keeping TON for fees.',
      icon: 'battery-charging',
      hue: 150,
    },
    {
      title: 'You choose what it pays for',
      description: 'Swaps, tokens, collectibles: switch each on or off.',
      icon: 'sliders-horizontal',
      hue: 200,
      button: { title: 'Open the battery', action: 'deeplink', payload: 'verdane://battery' },
    },
  ],
  staking: [
    {
      title: 'Let your TON work',
      description: 'Stake with a pool and collect rewards every cycle.',
      icon: 'sprout',
      hue: 130,
      button: { title: 'See the pools', action: 'deeplink', payload: 'verdane://staking' },
    },
  ],
};

export function storyPages(id: string, origin: string) {
  // Looks at own keys alone, so that an id like "toString" finds no story instead of an inherited
  // function.
  const pages = Object.hasOwn(stories, id) ? stories[id] : undefined;
  return pages?.map(({ icon, hue, ...page }) => ({
    ...page,
    image: `${origin}/localnet/pictures/${drawing('story', icon, hue)}`,
  }));
}
