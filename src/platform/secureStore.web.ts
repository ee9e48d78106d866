// A browser has no secure store for a page. The browser build is for development and tests, so its own storage will do.
const PREFIX = 'secure:';

export const secureStore = {
  get: async (key: string): Promise<string | null> => localStorage.getItem(PREFIX + key),
  set: async (key: string, value: string, _options?: { afterFirstUnlock?: boolean }): Promise<void> =>
    localStorage.setItem(PREFIX + key, value),
  remove: async (key: string): Promise<void> => localStorage.removeItem(PREFIX + key),
};
