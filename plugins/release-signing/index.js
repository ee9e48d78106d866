// The generated project signs a release with the key that every developer has. This takes the one that the environment
// names, and leaves a release without one unbuilt.

const { withAppBuildGradle } = require('expo/config-plugins');

const RELEASE_KEY = `
        release {
            storeFile file(System.getenv('ANDROID_KEYSTORE') ?: 'ANDROID_KEYSTORE is not set')
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }`;

module.exports = (config) =>
  withAppBuildGradle(config, (project) => {
    project.modResults.contents = project.modResults.contents
      .replace(/signingConfigs \{/, (start) => start + RELEASE_KEY)
      .replace(/(buildTypes \{.*?release \{.*?signingConfig signingConfigs\.)debug/s, '$1release');
    return project;
  });
