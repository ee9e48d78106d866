import { floral, minimalist, pastel } from './definitions';
import { resolveTheme } from './resolveTheme';
import type { Theme, ThemeDefinition } from './types';

const themes = new Map([minimalist, pastel, floral].map((theme) => [theme.name, theme]));

export const getThemeDefinition = (name: string): ThemeDefinition => themes.get(name) ?? minimalist;

export const getTheme = (name: string): Theme =>
  resolveTheme({ definition: getThemeDefinition(name), colorScheme: 'light' });

export const registerTheme = (definition: ThemeDefinition): void => {
  themes.set(definition.name, definition);
};

export const getAvailableThemes = (): string[] => [...themes.keys()];
