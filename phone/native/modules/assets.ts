/*
 * Plays font, image and download modules without reading any file: a download resolves to a URI
 * made from its name, and loading a font only records its name.
 */
import { playExpoModules } from '../expo-modules';
import { later } from '../runtime';

// Fonts, pictures and other files.

const fonts: string[] = [];

playExpoModules({
  ExpoAsset: { downloadAsync: (name: string) => later(() => `file:///${name}`) },
  ExpoFontLoader: {
    getLoadedFonts: () => fonts,
    loadAsync: (name: string) => later(() => void fonts.push(name)),
  },
  ExpoImage: { Image: class {}, ViewPrototypes: {}, generateBlurhashAsync: () => later(() => '00Bp9z') },
  FileSystem: { FileSystemFile: class {}, FileSystemDirectory: class {} },
});
