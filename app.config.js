/** Expo reads app.json first, and this after it: what differs from one build to the next. See docs/shipping.md. */
module.exports = ({ config }) => {
  const checkForUpdates = process.env.CHECK_FOR_UPDATES === 'true';
  return {
    ...config,
    extra: { ...config.extra, checkForUpdates },
    android: {
      ...config.android,
      googleServicesFile: process.env.GOOGLE_SERVICES_JSON,
      permissions: checkForUpdates ? ['android.permission.REQUEST_INSTALL_PACKAGES'] : [],
    },
  };
};
