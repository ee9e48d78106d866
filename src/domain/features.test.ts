/*
 * Checks which mode a list of switched-off features amounts to, and that lists of mutes aren't
 * shared between callers.
 */
import {
  ALL_FEATURES,
  AppMode,
  computeContraceptionMutes,
  ContraceptionMethodType,
  FeatureKey,
  resolveAppMode,
} from '@ambrel/domain';

// Seven entries with one repeated are six features, hence still SIMPLE.
test.each([
  ['no list', undefined, AppMode.FULL],
  ['none', [], AppMode.FULL],
  ['all, one of them twice', [FeatureKey.PARTNERS, ...ALL_FEATURES], AppMode.SIMPLE],
  ['all but one', ALL_FEATURES.slice(1), AppMode.CUSTOM],
])('with %s switched off, the mode is %s', (_, disabledFeatures, mode) => {
  expect(resolveAppMode({ disabledFeatures })).toBe(mode);
});

test('the mutes of a method are a list of its own', () => {
  const methodType = ContraceptionMethodType.RING;
  // Emptying a shared list would leave nothing for the calls below.
  computeContraceptionMutes({ methodType }).length = 0;
  computeContraceptionMutes({}).length = 0;
  expect(computeContraceptionMutes({ methodType })).toHaveLength(5);
  expect(computeContraceptionMutes({})).toHaveLength(3);
});
