import { useSubmitMoodCheck } from '@ambrel/api-client';
import {
  EPDS_MAX_SCORE_PER_QUESTION,
  EPDS_QUESTION_COUNT,
  EPDS_QUESTIONS,
  interpretEpdsScore,
  scoreEpdsAnswers,
  type EpdsRiskLevel,
} from '@ambrel/domain';
import { useState } from 'react';

import { useOneAtATime } from '@/ui';

export const MAX_SCORE = EPDS_QUESTION_COUNT * EPDS_MAX_SCORE_PER_QUESTION;

/** The last question asks whether she has thought of harming herself, and its last answer is "never". */
const NEVER = 3;

interface MoodCheckResult {
  score: number;
  maxScore: number;
  riskLevel: EpdsRiskLevel;
  /** The service keeps it. She sees her result either way, since it carries the advice. */
  isSaved: boolean;
}

export function useEpdsQuestionnaire() {
  const [currentIndex, setCurrentIndex] = useState(0);
  const [answers, setAnswers] = useState<readonly (number | null)[]>(() =>
    Array(EPDS_QUESTION_COUNT).fill(null),
  );
  const [result, setResult] = useState<MoodCheckResult | null>(null);
  const { mutateAsync: submitCheck } = useSubmitMoodCheck();
  const { run, isRunning } = useOneAtATime();

  const submit = async (given: number[]) => {
    try {
      const { score } = await submitCheck({ answers: given });
      setResult({ ...judge(score, given), isSaved: true });
    } catch {
      setResult({ ...judge(scoreEpdsAnswers(given), given), isSaved: false });
    }
  };
  const handleSubmit = async () => {
    const given = answers.filter((answer) => answer !== null);
    if (given.length === EPDS_QUESTION_COUNT) await run(() => submit(given));
  };

  return {
    currentIndex,
    currentQuestion: EPDS_QUESTIONS[currentIndex]!,
    currentAnswer: answers[currentIndex] ?? null,
    isFirstQuestion: currentIndex === 0,
    isLastQuestion: currentIndex === EPDS_QUESTION_COUNT - 1,
    progress: (currentIndex + 1) / EPDS_QUESTION_COUNT,
    totalQuestions: EPDS_QUESTION_COUNT,
    result,
    isSubmitting: isRunning,
    selectAnswer: (value: number) =>
      setAnswers((given) => given.map((answer, i) => (i === currentIndex ? value : answer))),
    goNext: () => setCurrentIndex((index) => Math.min(index + 1, EPDS_QUESTION_COUNT - 1)),
    goBack: () => setCurrentIndex((index) => Math.max(index - 1, 0)),
    handleSubmit,
  };
}

/** Whoever thinks of harming herself is shown where help is, however low her score. */
const judge = (score: number, answers: number[]) => ({
  score,
  maxScore: MAX_SCORE,
  riskLevel: answers.at(-1) === NEVER ? interpretEpdsScore(score) : ('high_risk' as const),
});
