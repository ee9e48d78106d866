// Where Android asks for health data, it offers to read what becomes of them, and refuses everything to an app without an
// answer. Ours is the privacy policy on the web site.

const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');
const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const SOURCE = 'HealthPolicy.java';
const ACTIVITY = 'app.ambrel.health.HealthPolicy';
const WEB_SITE = process.env.EXPO_PUBLIC_WEB_ORIGIN || 'https://ambrel.example';

module.exports = (config) => withActivity(withSource(config));

const withSource = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/java/app/ambrel/health');
      mkdirSync(folder, { recursive: true });
      const source = readFileSync(require.resolve(`./${SOURCE}`), 'utf8');
      writeFileSync(
        join(folder, SOURCE),
        source.replace('https://ambrel.example', () => WEB_SITE),
      );
      return project;
    },
  ]);

const withActivity = (config) =>
  withAndroidManifest(config, (project) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    (application.activity ??= []).push({
      $: {
        'android:name': ACTIVITY,
        'android:exported': 'true',
        'android:excludeFromRecents': 'true',
        'android:theme': '@android:style/Theme.NoDisplay',
      },
      'intent-filter': [filter('androidx.health.ACTION_SHOW_PERMISSIONS_RATIONALE')], // up to Android 13
    });
    (application['activity-alias'] ??= []).push({
      $: {
        'android:name': 'app.ambrel.health.HealthPolicyOfPhone',
        'android:targetActivity': ACTIVITY,
        'android:exported': 'true',
        'android:permission': 'android.permission.START_VIEW_PERMISSION_USAGE', // the phone itself
      },
      'intent-filter': [
        filter('android.intent.action.VIEW_PERMISSION_USAGE', 'android.intent.category.HEALTH_PERMISSIONS'),
      ],
    });
    return project;
  });

const named = (name) => ({ $: { 'android:name': name } });

const filter = (action, ...categories) => ({ action: [named(action)], category: categories.map(named) });
