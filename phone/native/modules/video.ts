import { playExpoModules, SharedObject } from '../expo-modules';

/** The addresses of the videos that have begun to play. */
export const begun: string[] = [];

class VideoPlayer extends SharedObject {
  constructor(readonly source: { uri: string }) {
    super();
  }
  play() {
    begun.push(this.source.uri);
  }
  replace() {}
  replaceAsync() {}
}

playExpoModules({ ExpoVideo: { VideoPlayer, ViewPrototypes: {} } });
