/*
 * Plays three stories that differ in their picture: a bundled one, one that can't be loaded and
 * none at all. When they end, the viewer goes back.
 */
import { StoriesView } from '@verdane/uikit';
import { useNavigation } from '@/navigation/useNavigation';
import { Toast } from '@/store/toast';

const items = [
  {
    title: 'The first story',
    description: 'It has a picture of the app’s own. Tap to go on, hold to stop the time.',
    image: require('../../../../assets/images/splash.png'),
  },
  {
    title: 'The second story',
    description: 'Its picture can’t be loaded.',
    image: { uri: '/no-such-picture.png' },
  },
  {
    title: 'The last story',
    description: 'A text on black, and a button.',
    buttonTitle: 'Understood',
    // Only shows a toast; going back is left to onEnd.
    onPressButton: () => Toast.show('Understood'),
  },
];

export function DevStories() {
  const nav = useNavigation();
  return <StoriesView items={items} onEnd={nav.goBack} />;
}
