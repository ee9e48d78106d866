// Who may take photos and record her voice also needs a phone that can, as the store sees it, and hides the app from tablets
// that can't. Nothing here depends on either.

const { withAndroidManifest } = require('expo/config-plugins');

const OPTIONAL = ['camera', 'camera.autofocus', 'microphone'];
const STORAGE = 'android.permission.WRITE_EXTERNAL_STORAGE';

module.exports = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    manifest['uses-feature'] = OPTIONAL.map((name) => ({
      $: { 'android:name': `android.hardware.${name}`, 'android:required': 'false' },
    }));
    // Up to Android 9 a photo comes by way of the shared storage.
    const storage = manifest['uses-permission'].find(({ $ }) => $['android:name'] === STORAGE);
    storage.$['android:maxSdkVersion'] = '28';
    return project;
  });
