import { detectLocale, isRTLLocale } from '@ambrel/domain';

// The browser toolkit's own direction switch does nothing, so the direction is kept here and set on the page itself.
// Like a phone, a browser begins in the direction of its own language.

const KEY = 'layout-direction';

function startDirection(): string {
  return localStorage.getItem(KEY) ?? (isRTLLocale(detectLocale(navigator.language)) ? 'rtl' : 'ltr');
}

if (typeof document !== 'undefined') document.documentElement.dir = startDirection();

export const layoutDirection = {
  isRTL: (): boolean => document.documentElement.dir === 'rtl',
  force: (isRTL: boolean): void => localStorage.setItem(KEY, isRTL ? 'rtl' : 'ltr'),
  allowRTL(): void {},
  reloadApp: async (_reason: string): Promise<void> => window.location.reload(),
};
