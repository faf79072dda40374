require('./src/platform/polyfills');
