import {
  AppMode,
  ContraceptionMethodType,
  NotificationType,
  UserGoal,
  WIZARD_NOTIFICATION_TYPES,
} from '@ambrel/domain';

import { defaultMutes, presetSections } from './notificationPresets';

test.each([
  ['nothing', {}, 6],
  [
    'the pill, to avoid a pregnancy',
    { goal: UserGoal.CONTRACEPTION, currentContraception: ContraceptionMethodType.COC },
    6,
  ],
  [
    'the pill, and wants a child',
    { goal: UserGoal.PREGNANCY, currentContraception: ContraceptionMethodType.COC },
    5, // of the pill too
  ],
  ['no method', { goal: UserGoal.TRACKING, currentContraception: ContraceptionMethodType.NONE }, 5],
])('whoever answered %s is told of so many things', (_answers, answers, count) => {
  const mutes = defaultMutes(answers);
  expect(WIZARD_NOTIFICATION_TYPES.filter((type) => !mutes.includes(type))).toHaveLength(count);
});

test('nothing is offered of a feature that she has left out', () => {
  const typesOf = (appMode?: AppMode) =>
    presetSections({ appMode }).flatMap(({ rows }) => rows.map(({ type }) => type));
  expect(typesOf(AppMode.FULL)).toHaveLength(11);
  expect(typesOf()).toHaveLength(9);
  expect(typesOf()).not.toContain(NotificationType.HEALTH_INSIGHT);
});
