/** The browser knows it at once; the phone's module would first look up how that language writes its numbers. */
export const deviceLanguageTag = (): string | undefined => navigator.language;
