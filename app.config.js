/** Expo reads app.json first, and this after it: what differs from one build to the next. See docs/shipping.md. */
module.exports = ({ config }) => ({
  ...config,
  android: { ...config.android, googleServicesFile: process.env.GOOGLE_SERVICES_JSON },
});
