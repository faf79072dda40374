/** The portal destination above every screen, which the app's root mounts. */
export const POPUP_PORTAL = 'popupPortal';
