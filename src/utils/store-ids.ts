import { expo as manifest } from '../../app.json';

/** The app's number in the App Store. A release sets its own; this one belongs to no app. */
export const APPLE_STORE_ID = '0000000000';

export const GOOGLE_PACKAGE_NAME = manifest.android.package;
