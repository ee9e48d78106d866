// From Android 12 on, `allowBackup` no longer stops a transfer from phone to phone. These rules leave out everything, so
// that her records reach a new phone only by signing in there.

const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');
const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');

const RULES = 'nothing_leaves';

module.exports = (config) => withReference(withRules(config));

const withRules = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      copyFileSync(require.resolve(`./${RULES}.xml`), join(folder, `${RULES}.xml`));
      return project;
    },
  ]);

const withReference = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:dataExtractionRules'] = `@xml/${RULES}`;
    return project;
  });
