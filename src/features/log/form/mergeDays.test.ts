import { BleedingIntensity } from '@ambrel/domain';

import { EMPTY_LOG_FORM, type LogFormValue } from './logFormValue';
import { mergeDays } from './mergeDays';

type Day = Partial<LogFormValue>;
const { LIGHT, MEDIUM, HEAVY } = BleedingIntensity;
const sex = { hadSex: true, protectionType: null, orgasm: null, partnerId: null, partnerType: null };

it.each<[what: string, base: Day, mine: Day, theirs: Day, merged: Day]>([
  [
    'her flow and the start that she answered on a notification',
    {},
    { bleedingIntensity: LIGHT },
    { bleedingIntensity: MEDIUM, isPeriodStart: true },
    { bleedingIntensity: LIGHT, isPeriodStart: true },
  ],
  [
    'her flow and the cycle that she has begun elsewhere without one',
    {},
    { bleedingIntensity: LIGHT },
    { isPeriodStart: true },
    { bleedingIntensity: LIGHT, isPeriodStart: true },
  ],
  [
    'no half of a bleeding with a "no"',
    {},
    { noBleedingConfirmed: true },
    { bleedingIntensity: MEDIUM, isPeriodStart: true },
    { noBleedingConfirmed: true },
  ],
  [
    'no flow without its mark',
    { noBleedingConfirmed: true },
    { noBleedingConfirmed: true, notes: 'hers' },
    { bleedingIntensity: HEAVY },
    { bleedingIntensity: HEAVY, notes: 'hers' },
  ],
  [
    'no half of a blood pressure',
    { bloodPressureSys: '120', bloodPressureDia: '80' },
    { bloodPressureSys: '130', bloodPressureDia: '80' },
    { bloodPressureSys: '110', bloodPressureDia: '70' },
    { bloodPressureSys: '130', bloodPressureDia: '80' },
  ],
  [
    'symptoms one by one',
    { symptoms: new Map([['CRAMPS', 5], ['ACNE', 5], ['FATIGUE', 5]]) }, // prettier-ignore
    { symptoms: new Map([['CRAMPS', 8], ['FATIGUE', 5], ['NAUSEA', 5]]) }, // prettier-ignore
    { symptoms: new Map([['CRAMPS', 2], ['ACNE', 5], ['BLOATING', 5]]) }, // prettier-ignore
    { symptoms: new Map([['CRAMPS', 8], ['NAUSEA', 5], ['BLOATING', 5]]) }, // prettier-ignore
  ],
  [
    'entries without a name of their own',
    { sexualActivities: [sex] },
    { sexualActivities: [sex, { ...sex, orgasm: true }] },
    { sexualActivities: [{ ...sex, orgasm: true }, { ...sex, orgasm: false }] }, // prettier-ignore
    { sexualActivities: [{ ...sex, orgasm: true }, { ...sex, orgasm: false }] }, // prettier-ignore
  ],
])('merges %s', (_what, base, mine, theirs, merged) => {
  const [before, hers, others] = [base, mine, theirs].map((day) => ({ ...EMPTY_LOG_FORM, ...day }));
  expect(mergeDays({ base: before!, mine: hers!, theirs: others! })).toEqual({
    ...EMPTY_LOG_FORM,
    ...merged,
  });
});
