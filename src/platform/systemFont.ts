/** None: Android draws half-bold letters thin as soon as a style names a font, and one called "System" it doesn't know. */
export const SYSTEM_FONT = undefined;
