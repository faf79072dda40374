import { playExpoModules } from '../expo-modules';
import { grant } from '../permission';

playExpoModules({
  ExpoCamera: {
    getCameraPermissionsAsync: grant,
    requestCameraPermissionsAsync: grant,
    ViewPrototypes: {},
  },
});
