// The Edinburgh Postnatal Depression Scale: ten questions, each with four answers in the order in which the scale
// prints them.

import { textKey, type TextKey } from '@/texts';

export interface EpdsOption {
  /** The place of the answer in the list, not what it scores. */
  value: number;
  labelKey: TextKey;
}

export interface EpdsQuestion {
  id: number;
  titleKey: TextKey;
  /** The first answer scores highest. */
  reverseScored: boolean;
  options: readonly Readonly<EpdsOption>[];
}

export type EpdsRiskLevel = 'low_risk' | 'possible' | 'high_risk';

export const EPDS_QUESTION_COUNT = 10;
export const EPDS_MAX_SCORE_PER_QUESTION = 3;

const SCORED_AS_PRINTED = [1, 2, 4];
/** The last question asks whether she has thought of harming herself, and its last answer is "never". */
const NEVER = 3;

export const EPDS_QUESTIONS: readonly Readonly<EpdsQuestion>[] = Array.from(
  { length: EPDS_QUESTION_COUNT },
  (_, i) => ({
    id: i + 1,
    titleKey: textKey(`epds.q${i + 1}.title`),
    reverseScored: !SCORED_AS_PRINTED.includes(i + 1),
    options: [0, 1, 2, 3].map((value) => ({ value, labelKey: textKey(`epds.q${i + 1}.opt${value}`) })),
  }),
);

/** The total of the chosen option values, in the order of the questions. What is not answered yet adds nothing. */
export function scoreEpdsAnswers(answers: readonly (number | null | undefined)[]): number {
  return EPDS_QUESTIONS.reduce((total, { reverseScored }, i) => {
    const value = answers[i];
    if (value == null) return total;
    return total + (reverseScored ? EPDS_MAX_SCORE_PER_QUESTION - value : value);
  }, 0);
}

export function interpretEpdsScore(score: number): EpdsRiskLevel {
  if (score >= 13) return 'high_risk';
  return score >= 10 ? 'possible' : 'low_risk';
}

/** Whoever has thought of harming herself needs support, however low her score. */
export const interpretEpdsAnswers = (
  answers: readonly number[],
  score = scoreEpdsAnswers(answers),
): EpdsRiskLevel => (answers[EPDS_QUESTION_COUNT - 1] === NEVER ? interpretEpdsScore(score) : 'high_risk');
