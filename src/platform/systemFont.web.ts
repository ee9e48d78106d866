/**
 * Names a font in the browser, where the phone's build leaves it undefined.
 */
export const SYSTEM_FONT = 'System';
