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

// A module runs when it is first used, not when the file that names it does: the first screen needs few of them.
config.transformer.getTransformOptions = async (_entries, { dev, platform }) => {
  // A browser gets the app from the service itself. A phone can only be told.
  if (platform !== 'web' && !dev && !process.env.EXPO_PUBLIC_SERVICE_ORIGIN) {
    throw new Error(
      'EXPO_PUBLIC_SERVICE_ORIGIN is missing: the app would look for the service on the phone itself.',
    );
  }
  return { transform: { inlineRequires: true } };
};

module.exports = config;
