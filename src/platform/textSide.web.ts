/** The browser aligns a text by its own language, and an English name would stand on the left of an Arabic card. */
export const SIDE_OF_RTL_TEXT = 'right';
