/*
 * Checks that `getToken` recognises a build without a push service by the error's text and passes
 * other failures on.
 */
import { getDevicePushTokenAsync } from 'expo-notifications';
import { push } from '.';
import { NoPushServiceError } from './NoPushServiceError';

// The package's own texts.
test.each([
  ['Unable to get Firebase Messaging instance. Did you configure `googleServicesFile` path?', true],
  ['no valid “aps-environment” entitlement string found for application', true],
  ['Fetching the token failed: java.io.IOException: SERVICE_NOT_AVAILABLE', false],
])('"%s" is a fault of the build: %s', async (text, isBuiltWithout) => {
  jest.mocked(getDevicePushTokenAsync).mockRejectedValueOnce(new Error(text));
  // The catch turns the rejection into a value, so one expectation covers both outcomes.
  const error = await push.getToken().catch((reason) => reason);
  expect(error instanceof NoPushServiceError).toBe(isBuiltWithout);
});
