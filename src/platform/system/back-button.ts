import { BackHandler } from 'react-native';

export interface BackButton {
  /**
   * The newest listener is asked first; true means that the press is dealt with, false passes it on to the next
   * one.
   */
  subscribe(listener: () => boolean): () => void;
}

export const backButton: BackButton = {
  subscribe(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
};
