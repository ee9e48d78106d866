import type { ExpoConfig } from 'expo/config';

/** What we read of the phone's health data, and the two kinds that we write. */
const HEALTH_PERMISSIONS = [
  'READ_ACTIVE_CALORIES_BURNED',
  'READ_BASAL_BODY_TEMPERATURE',
  'READ_HEART_RATE',
  'READ_HEART_RATE_VARIABILITY',
  'READ_HYDRATION',
  'READ_MENSTRUATION',
  'READ_OVULATION_TEST',
  'READ_RESTING_HEART_RATE',
  'READ_SKIN_TEMPERATURE',
  'READ_SLEEP',
  'READ_STEPS',
  'READ_WEIGHT',
  'READ_HEALTH_DATA_HISTORY',
  'READ_HEALTH_DATA_IN_BACKGROUND',
  'WRITE_BASAL_BODY_TEMPERATURE',
  'WRITE_MENSTRUATION',
];

/** A shared invitation is an address of the web site. The site vouches for the app, so that it opens without a question. */
const INVITATIONS = {
  action: 'VIEW',
  autoVerify: true,
  category: ['BROWSABLE', 'DEFAULT'],
  data: [
    {
      scheme: 'https',
      host: new URL(process.env.EXPO_PUBLIC_WEB_ORIGIN || 'https://ambrel.example').hostname,
      pathPrefix: '/invite/',
    },
  ],
};

const config: ExpoConfig = {
  name: 'Ambrel',
  slug: 'ambrel',
  scheme: 'ambrel',
  version: '1.0.0',
  platforms: ['android', 'web'],
  orientation: 'default',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  android: {
    package: 'app.ambrel',
    versionCode: Number(process.env.ANDROID_VERSION_CODE) || undefined, // the store takes only a higher one than the last
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      monochromeImage: './assets/monochrome-icon.png',
      backgroundColor: '#885580',
    },
    allowBackup: false,
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE, // Google's side of the push project: none arrive without it
    intentFilters: [INVITATIONS],
    permissions: HEALTH_PERMISSIONS.map((name) => `android.permission.health.${name}`),
    blockedPermissions: [
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  web: { output: 'single', bundler: 'metro', favicon: './assets/icon.png' },
  plugins: [
    ['expo-router', { root: './src/app', asyncRoutes: false }],
    [
      'expo-splash-screen',
      {
        image: './assets/splash.png',
        imageWidth: 160,
        backgroundColor: '#FFF8F0',
        dark: { image: './assets/splash.png', backgroundColor: '#1E1922' },
      },
    ],
    ['expo-localization', { supportsRTL: true }],
    ['expo-secure-store', { configureAndroidBackup: false }],
    'expo-local-authentication',
    [
      'expo-notifications',
      { icon: './assets/notification.png', color: '#885580', defaultChannel: 'default' },
    ],
    'expo-image-picker',
    ['expo-audio', { enableBackgroundPlayback: false }],
    'expo-font',
    [
      'react-native-android-widget',
      {
        widgets: [
          {
            name: 'Cycle',
            label: 'Ambrel',
            description: 'The day of your cycle and your next period',
            minWidth: '110dp',
            minHeight: '110dp',
            targetCellWidth: 2,
            targetCellHeight: 2,
            resizeMode: 'horizontal|vertical',
            previewImage: './assets/widget.png',
            updatePeriodMillis: 30 * 60 * 1000, // the shortest that Android allows
          },
        ],
      },
    ],
    ['expo-build-properties', { android: { minSdkVersion: 26 } }], // as the health data needs it
    './plugins/any-tablet',
    './plugins/health-policy',
    './plugins/no-transfer',
    './plugins/release-signing',
    './plugins/widget-pictures',
  ],
};

export default config;
