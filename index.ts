import './src/platform/libraries/polyfills';
import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { startApp } from './src/app/startApp';

void startApp();
registerRootComponent(App);
