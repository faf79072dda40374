// Gestures need no root in a browser, so their library can load with the first screen that has one.
export { View as GestureRoot } from 'react-native';
