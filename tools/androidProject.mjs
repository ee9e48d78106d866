// Generates the Android project in a scratch folder and looks at what it asks of the phone. No Android tools needed.

import { cpSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { nodeTool, OFFLINE, run } from './run.mjs';

const PERMISSIONS = [
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'RECORD_AUDIO',
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  'VIBRATE',
  'WRITE_EXTERNAL_STORAGE',
  // Her phone's health data: what comes in, from when, and the two kinds that go out.
  'health.READ_ACTIVE_CALORIES_BURNED',
  'health.READ_BASAL_BODY_TEMPERATURE',
  'health.READ_HEALTH_DATA_HISTORY',
  'health.READ_HEALTH_DATA_IN_BACKGROUND',
  'health.READ_HEART_RATE',
  'health.READ_HEART_RATE_VARIABILITY',
  'health.READ_HYDRATION',
  'health.READ_MENSTRUATION',
  'health.READ_OVULATION_TEST',
  'health.READ_RESTING_HEART_RATE',
  'health.READ_SKIN_TEMPERATURE',
  'health.READ_SLEEP',
  'health.READ_STEPS',
  'health.READ_WEIGHT',
  'health.WRITE_BASAL_BODY_TEMPERATURE',
  'health.WRITE_MENSTRUATION',
];

const INSIDE = ['root', 'file', 'database', 'sharedpref'];
const PLACES = [...INSIDE, ...INSIDE.map((place) => `device_${place}`), 'external'];

const folder = mkdtempSync(join(tmpdir(), 'ambrel-android-'));
try {
  for (const name of [
    'package.json',
    'app.config.ts',
    'tsconfig.json',
    'assets',
    'modules',
    'plugins',
    'src',
  ]) {
    cpSync(name, join(folder, name), { recursive: true });
  }
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));
  const expo = resolve(nodeTool('expo'));
  run(expo, ['prebuild', '-p', 'android', '--no-install'], {
    cwd: folder,
    env: { ...OFFLINE, ANDROID_VERSION_CODE: '57', EXPO_PUBLIC_WEB_ORIGIN: 'https://ambrel.example' },
  });
  const read = (path) => readFileSync(join(folder, 'android', path), 'utf8');
  checkManifest(read('app/src/main/AndroidManifest.xml'));
  checkTransfer(read('app/src/main/res/xml/nothing_leaves.xml'));
  checkRelease(read('app/build.gradle'));
  if (!read('gradle.properties').includes('android.minSdkVersion=26'))
    fail('The health data needs Android 8');
  if (!read('app/src/main/res/mipmap-anydpi-v26/ic_launcher.xml').includes('<monochrome'))
    fail('The icon would stand out among themed ones');
} finally {
  rmSync(folder, { recursive: true, force: true });
}

function checkManifest(manifest) {
  const asked = [
    ...manifest.matchAll(/<uses-permission android:name="android\.permission\.([\w.]+)"(.*?)\/>/g),
  ]
    .filter(([, , rest]) => !rest.includes('tools:node="remove"'))
    .map(([, name]) => name);
  const surprises = asked.filter((name) => !PERMISSIONS.includes(name));
  if (surprises.length > 0) fail(`The app asks for more than it needs: ${surprises.join(', ')}`);
  if (!manifest.includes('android:allowBackup="false"'))
    fail('Her records must not leave with a phone backup');
  if (!manifest.includes('android:dataExtractionRules="@xml/nothing_leaves"'))
    fail('Her records must not leave for another phone');
  const forgotten = PERMISSIONS.filter((name) => name.startsWith('health.') && !asked.includes(name));
  if (forgotten.length > 0) fail(`The phone would never ask her about: ${forgotten.join(', ')}`);
  if (
    !/HealthPolicy".*ACTION_SHOW_PERMISSIONS_RATIONALE.*HealthPolicy".*VIEW_PERMISSION_USAGE/s.test(manifest)
  )
    fail('Without a policy to read about them, the phone refuses all health permissions');
  if (!/WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="28"/.test(manifest))
    fail('Photos need the shared storage up to Android 9, and only there');
  for (const part of ['camera', 'camera.autofocus', 'microphone']) {
    if (!manifest.includes(`"android.hardware.${part}" android:required="false"`))
      fail(`The store would hide the app from tablets without ${part}`);
  }
  if (!manifest.includes('android:scheme="ambrel"')) fail('Links into the app are missing');
  const [invitations = ''] =
    /<intent-filter android:autoVerify="true".*?<\/intent-filter>/s.exec(manifest) ?? [];
  if (!/https.*ambrel\.example.*\/invite\//s.test(invitations))
    fail('A shared invitation would open the browser');
  if (!/default_notification_channel_id" android:value="default"/.test(manifest))
    fail('Pushes would arrive outside of the channel that she can set');
  if (!/RNWidgetImageProvider" tools:node="remove"/.test(manifest))
    fail("Other apps could read the widget's picture");
}

/** Both ways out, the backup and the transfer, leave out every place where an app can keep something. */
function checkTransfer(rules) {
  for (const way of ['cloud-backup', 'device-transfer']) {
    const [, excluded = ''] = new RegExp(`<${way}>(.*?)</${way}>`, 's').exec(rules) ?? [];
    const forgotten = PLACES.filter((place) => !excluded.includes(`domain="${place}"`));
    if (forgotten.length > 0) fail(`A ${way} takes along: ${forgotten.join(', ')}`);
  }
}

function checkRelease(gradle) {
  if (!gradle.includes('versionCode 57')) fail('The store would take no second release');
  const [, key] = /buildTypes \{.*?release \{.*?signingConfig signingConfigs\.(\w+)/s.exec(gradle) ?? [];
  if (key !== 'release' || !gradle.includes("storeFile file(System.getenv('ANDROID_KEYSTORE')"))
    fail('A release must be signed with the key that the environment names');
}

function fail(message) {
  console.error(message);
  process.exitCode = 1;
}
