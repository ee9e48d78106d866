/*
 * Turns the layers of src/ into lint errors. Two ordered lists carry the rules: a place in ROOMS
 * decides which rooms a file may import from, and a place in SHARED_FEATURES does the same among
 * features. `imports` builds the import bans for one room, adding those of DOORS and OURS_INSTEAD,
 * and the exported config calls it for each room, for features once per folder depth. Moving a
 * name in either list therefore changes what is allowed, with no other edit.
 */
import { defineConfig } from 'eslint/config';
import expo from 'eslint-config-expo/flat.js';

// The rooms of src/, from the ground up. Each may use those before it and none behind it.
const ROOMS = ['texts', 'domain', 'platform', 'api', 'session', 'i18n', 'ui', 'shell', 'features', 'app'];

// The features that others build on, likewise: each may use those before it, so that no two of them need each other.
const SHARED_FEATURES = [
  'health-sync',
  'notifications',
  'smart-log',
  'articles',
  'medications',
  'personality',
  'contraception',
  'partners',
  'log',
  'activity',
  'trends',
  'pregnancy',
  'calendar',
];

const ENTRY_OF = { domain: '@ambrel/domain', api: '@ambrel/api-client' };

/**
 * With `importNames` only those names are refused, so other parts of react-native stay open; the
 * icon entries have none and close the whole module.
 */
const OURS_INSTEAD = [
  { name: 'react-native', importNames: ['Text', 'TextInput', 'Button'], message: "Use ours, from '@/ui'." },
  {
    name: 'react-native',
    importNames: ['Modal'],
    message:
      "Use BottomSheet, Dialog or Overlay from '@/ui': toasts and gestures don't reach into a bare one.",
  },
  {
    name: '@tanstack/react-query',
    importNames: ['useMutation'],
    message:
      'Use useChange of src/api/changes.ts, which fetches what is stored when no answer comes; useRequest where nothing is.',
  },
  {
    name: 'expo-router',
    importNames: ['useLocalSearchParams'],
    message: "Use useRouteParams from '@/ui': a link from outside may name the same thing twice.",
  },
  ...['@expo/vector-icons', '@expo/vector-icons/Ionicons'].map((name) => ({
    name,
    message: "Use Icon or Glyph from '@/ui': a bare icon is a silent stop for a screen reader.",
  })),
];

// Features show each other only what their entry files name. A route file points at its screen's own file instead: an
// entry would bring along what the route doesn't need.
const DOORS = {
  // `folders` says how many steps up lead out of the feature. In src/features/log/parts/X.tsx it
  // is 2, so '../y' is fine and '../../trends' is refused. The second pattern refuses features
  // missing from the list; its `(/|$)` keeps 'log' from covering a name that merely begins so.
  features: (folders) => [
    {
      regex: `^(@/features/[^/]+/|(\\.\\./){${folders}})`,
      message: "Use that feature's entry: '@/features/x'.",
    },
    {
      regex: `^@/features/(?!(${SHARED_FEATURES.join('|')})(/|$))`,
      message: 'Give that feature its place among SHARED_FEATURES of eslint.config.mjs.',
    },
  ],
  // '@/features/log/LogScreen' passes, the bare entry '@/features/log' doesn't.
  app: () => [
    {
      regex: '^@/features/(?!.+(Screen|Layout)$)',
      message: "Point at a screen's own file: '@/features/x/XScreen'.",
    },
  ],
};

/**
 * Gives the `no-restricted-imports` setting for one room. For session/ the rooms above are i18n,
 * ui, shell, features and app; none of them has a package name, so 'none' fills that part of the
 * pattern.
 */
function imports(room, folders) {
  const above = ROOMS.slice(ROOMS.indexOf(room) + 1);
  const others = ROOMS.filter((name) => name !== room);
  // A room isn't hidden from itself: inside domain/ only '@/api' is refused by this.
  const hidden = Object.keys(ENTRY_OF).filter((name) => name !== room);
  const entriesAbove = above.flatMap((name) => ENTRY_OF[name] ?? []);

  // Nothing lies above app/, so its first entry is `false`, which the filter at the end takes out.
  const forbidden = [
    above.length > 0 && {
      regex: `^(@/(${above.join('|')})(/|$)|(${entriesAbove.join('|') || 'none'})$)`,
      message: `${room}/ lies below that room: see docs/architecture.md.`,
    },
    { regex: `^(\\.\\./)+(${others.join('|')})/`, message: 'From room to room, import by the @/ alias.' },
    { regex: `^@/(${hidden.join('|')})(/|$)`, message: 'Import @ambrel/domain or @ambrel/api-client.' },
    { regex: '(^|/)testing(/|$)', message: 'What the tests share does not ship.' },
    ...(DOORS[room]?.(folders) ?? []),
  ];
  return ['error', { paths: OURS_INSTEAD, patterns: forbidden.filter(Boolean) }];
}

/**
 * Spread into bans that name no object, so the two methods are refused on any value.
 */
const OTHER_CALENDARS = {
  message: 'Use dateInWords from @ambrel/domain: some phones name the months and years of another calendar.',
};

export default defineConfig([
  { ignores: ['android/**', 'dist/**', '.local/**', '.expo/**', 'expo-env.d.ts', '**/*.json'] },
  expo,
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
    },
  },
  {
    files: ['src/**'],
    ignores: ['**/*.test.*'],
    rules: {
      'no-restricted-properties': [
        'error',
        { property: 'toLocaleDateString', ...OTHER_CALENDARS },
        { property: 'toLocaleTimeString', ...OTHER_CALENDARS },
      ],
    },
  },
  {
    files: ['src/**/*.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            "JSXOpeningElement[name.name='Text'] > JSXAttribute[name.name='style'] Property[key.name='color'] > MemberExpression[object.name='colors']",
          message: "Name the token in Text's `color`, which makes it legible; or use legibleColor.",
        },
      ],
    },
  },
  {
    files: ['src/features/**'],
    rules: {
      'import/no-restricted-paths': [
        'error',
        {
          zones: SHARED_FEATURES.map((feature, place) => ({
            target: `./src/features/${feature}`,
            from: SHARED_FEATURES.slice(place + 1).map((later) => `./src/features/${later}`),
            message: 'That feature builds on this one: see SHARED_FEATURES of eslint.config.mjs.',
          })).slice(0, -1),
        },
      ],
    },
  },
  ...ROOMS.flatMap((room) =>
    // The way out of a feature depends on how deep a file lies in it.
    (room === 'features' ? [1, 2, 3, 4, 5] : [0]).map((folders) => ({
      files: [`src/${room}/${folders === 0 ? '**' : '*/'.repeat(folders) + '*'}`],
      ignores: [
        '**/*.test.*',
        '**/testing/**',
        'src/ui/components/{Text*,Icon}.tsx',
        'src/ui/overlays/Overlay.tsx',
      ],
      rules: { 'no-restricted-imports': imports(room, folders) },
    })),
  ),
]);
