// Builds the package that a phone installs. docs/android.md says what it needs.

import { spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, mkdirSync, rmSync } from 'node:fs';
import { homedir } from 'node:os';
import { join, resolve } from 'node:path';

import { wrongSettings } from './phoneSettings.mjs';
import { installPackages, nodeTool, OFFLINE, run } from './run.mjs';

const OUTPUTS = 'android/app/build/outputs';
const KINDS = {
  release: { task: 'assembleRelease', built: 'apk/release/app-release.apk', named: 'ambrel.apk' },
  store: { task: 'bundleRelease', built: 'bundle/release/app-release.aab', named: 'ambrel.aab' },
  dev: { task: 'assembleDebug', built: 'apk/debug/app-debug.apk', named: 'ambrel-dev.apk' },
};
const SIGNING = ['ANDROID_KEYSTORE_PASSWORD', 'ANDROID_KEY_ALIAS', 'ANDROID_KEY_PASSWORD'];

const name = process.argv[2] ?? 'release';
const kind = KINDS[name] ?? stop([`There is no "${name}" package: say ${Object.keys(KINDS).join(', ')}.`]);
const { env } = process;
const sdk = findSdk();
const missing = [...missingTools(), ...(name === 'dev' ? [] : missingForRelease())];
if (missing.length > 0) stop(missing);

installPackages();
rmSync('android', { recursive: true, force: true }); // made anew each time, so nothing in it is worth keeping
run(nodeTool('expo'), ['prebuild', '-p', 'android', '--no-install'], { env: OFFLINE });
run('./gradlew', [`app:${kind.task}`], {
  cwd: 'android',
  env: { ...env, ANDROID_HOME: sdk, ANDROID_KEYSTORE: env.ANDROID_KEYSTORE && resolve(env.ANDROID_KEYSTORE) },
});
mkdirSync('dist', { recursive: true });
copyFileSync(join(OUTPUTS, kind.built), join('dist', kind.named));
console.log(`\nBuilt dist/${kind.named}`);

function findSdk() {
  const usual = [join(homedir(), 'Android/Sdk'), join(homedir(), 'Library/Android/sdk')];
  return [env.ANDROID_HOME, env.ANDROID_SDK_ROOT, ...usual].find((path) => path && existsSync(path));
}

function missingTools() {
  const java = spawnSync(env.JAVA_HOME ? join(env.JAVA_HOME, 'bin/java') : 'java', ['-version']);
  const [, version] = /version "(\d+)/.exec(java.stderr) ?? [];
  return [
    !sdk && 'The Android SDK is missing: install it with Android Studio, or name its folder in ANDROID_HOME.',
    version !== '17' && 'Java 17 itself is missing: put it on the path, or name its folder in JAVA_HOME.',
  ].filter(Boolean);
}

function missingForRelease() {
  return [
    ...wrongSettings(env),
    !/^[1-9]\d*$/.test(env.ANDROID_VERSION_CODE) &&
      'ANDROID_VERSION_CODE is missing: a number above that of the last release.',
    !existsSync(env.ANDROID_KEYSTORE ?? '') &&
      'ANDROID_KEYSTORE names no file: the one with the key that signs the release.',
    ...SIGNING.map((variable) => !env[variable] && `${variable} is missing: it goes with that key.`),
  ].filter(Boolean);
}

function stop(reasons) {
  console.error(
    `No package was built.\n${reasons.map((reason) => `- ${reason}\n`).join('')}See docs/android.md.`,
  );
  process.exit(1);
}
