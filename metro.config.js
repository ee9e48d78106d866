const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Tests live beside the code they test; the app never loads them.
config.resolver.blockList = [/\.test\.tsx?$/, /\/src\/testing\//];

// The validator brings its messages in fifty languages. We use the English ones, which it loads by another way.
config.resolver.resolveRequest = (context, moduleName, platform) =>
  moduleName.endsWith('/locales/index.js') && context.originModulePath.includes('/node_modules/zod/')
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
