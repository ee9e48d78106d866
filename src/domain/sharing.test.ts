/*
 * Checks how a scope from outside is read: missing flags become false, unknown ones are dropped,
 * and a value that can't be read gives the default.
 */
import {
  DEFAULT_SHARING_SCOPE,
  matchSharingPreset,
  normalizeSharingScope,
  SHARING_PRESET_SCOPES,
  SharingPreset,
} from '@ambrel/domain';

// `notes` is no flag, so the third row keeps `cycle` alone and matches MINIMAL.
test.each([
  ['nothing', null, SharingPreset.CYCLE_AND_MOOD],
  ['an empty scope, which shares nothing', {}, SharingPreset.CUSTOM],
  ['one flag', { cycle: true, notes: true }, SharingPreset.MINIMAL],
  ['a flag that is null', { cycle: null }, SharingPreset.CYCLE_AND_MOOD],
  ['a flag that is text', { moods: 'true' }, SharingPreset.CYCLE_AND_MOOD],
  ['a list', [], SharingPreset.CYCLE_AND_MOOD],
  ['all but one', { ...SHARING_PRESET_SCOPES.FULL, contraception: false }, SharingPreset.CUSTOM],
])('a scope of %s reads as %s', (_, sent, preset) => {
  const scope = normalizeSharingScope(sent);
  expect(Object.keys(scope)).toHaveLength(7);
  expect(matchSharingPreset(scope)).toBe(preset);
});

test('changing a scope leaves the default alone', () => {
  // Writes to the returned scope, which must be a copy: otherwise later fallbacks would carry the
  // changed flag.
  normalizeSharingScope(null).sexualActivity = true;
  expect(DEFAULT_SHARING_SCOPE.sexualActivity).toBe(false);
});
