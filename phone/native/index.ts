// The native halves, played. These files run in the phone's context before the bundle; the order matters.
import './engine';
import './runtime';
import './errors';
import './renderer';
import './worklets';
import './reanimated';

export * as bundle from './bundle';
export * as drawn from './drawn';
export * as modules from './modules';
export * as screen from './screen';
export * as views from './views';
