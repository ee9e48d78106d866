/** In the browser each picker is told by itself. */
export const setPhoneLook = (_scheme: 'light' | 'dark' | 'unspecified', _shown: 'light' | 'dark'): void => {};
