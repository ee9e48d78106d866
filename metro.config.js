const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Tests live beside the code they test; the app never loads them.
config.resolver.blockList = [/\.test\.tsx?$/, /\/src\/testing\//];

// The validator brings its messages in fifty languages. We use the English ones, which it loads by another way.
const isUnusedLanguage = (moduleName, origin) =>
  moduleName.endsWith('/locales/index.js') && origin.includes('/node_modules/zod/');

// The crash reporter records no screens and asks for no feedback. Both are made for browsers, and large.
const isBrowserReport = (moduleName) =>
  /^@sentry-internal\/(replay|replay-canvas|feedback)$/.test(moduleName);

config.resolver.resolveRequest = (context, moduleName, platform) =>
  isUnusedLanguage(moduleName, context.originModulePath) || isBrowserReport(moduleName)
    ? { type: 'empty' }
    : context.resolveRequest(context, moduleName, platform);

// A finished build has the variables written into it. What Metro remembers of an earlier one would bring back the old ones.
if (process.env.NODE_ENV === 'production') {
  const variables = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  config.cacheVersion = JSON.stringify(variables.sort());
}

// A module runs when it is first used, not when the file that names it does: the first screen needs few of them.
config.transformer.getTransformOptions = async (_entries, { dev, platform }) => {
  if (platform !== 'web' && !dev) {
    const { wrongSettings } = await import('./tools/phoneSettings.mjs');
    const wrong = wrongSettings(process.env);
    if (wrong.length > 0) throw new Error(wrong.join('\n'));
  }
  return { transform: { inlineRequires: true } };
};

module.exports = config;
