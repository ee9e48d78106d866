module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  // The browser's toolkit runs all of its parts as soon as one is used, unless each waits for its own first use. The
  // phone's does that by itself.
  return { presets: [['babel-preset-expo', isForBrowser ? { lazyImports: () => true } : {}]] };
};
