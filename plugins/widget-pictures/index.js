// The widget library draws a picture and lets every app on the phone read it. This puts a provider of our own in the
// place of the library's, which asks who is reading.

const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');
const { copyFileSync, mkdirSync } = require('node:fs');
const { join } = require('node:path');

const SOURCE = 'WidgetPictures.java';

module.exports = (config) => withProvider(withSource(config));

const withSource = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/java/app/ambrel/widget');
      mkdirSync(folder, { recursive: true });
      copyFileSync(require.resolve(`./${SOURCE}`), join(folder, SOURCE));
      return project;
    },
  ]);

const withProvider = (config) =>
  withAndroidManifest(config, (project) => {
    const document = AndroidConfig.Manifest.ensureToolsAvailable(project.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(document);
    application.provider = [
      ...(application.provider ?? []),
      { $: { 'android:name': 'com.reactnativeandroidwidget.RNWidgetImageProvider', 'tools:node': 'remove' } },
      {
        $: {
          'android:name': 'app.ambrel.widget.WidgetPictures',
          'android:authorities': '${applicationId}.rnwidget.imageprovider', // where the library's pictures point to
          'android:exported': 'true',
        },
      },
    ];
    // without this the phone doesn't tell which home screen she has chosen
    const [queries] = (document.manifest.queries ??= [{}]);
    (queries.intent ??= []).push({
      action: [{ $: { 'android:name': 'android.intent.action.MAIN' } }],
      category: [{ $: { 'android:name': 'android.intent.category.HOME' } }],
    });
    project.modResults = document;
    return project;
  });
