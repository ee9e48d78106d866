// The browser toolkit's own direction switch does nothing, so the direction is kept here and set on the page itself.

const KEY = 'layout-direction';

if (typeof document !== 'undefined') document.documentElement.dir = localStorage.getItem(KEY) ?? 'ltr';

export const layoutDirection = {
  isRTL: (): boolean => document.documentElement.dir === 'rtl',
  force: (isRTL: boolean): void => localStorage.setItem(KEY, isRTL ? 'rtl' : 'ltr'),
  allowRTL(): void {},
  reloadApp: async (_reason: string): Promise<void> => window.location.reload(),
};
