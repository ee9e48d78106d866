/*
 * Holds the state of a mood check: the question she is at, her answers so far and, after
 * submitting, the result. Answers are kept by question index, so she can go back and change them.
 * Submitting sends the full set and takes the service's score; if that fails, the score is worked
 * out on the device and the result is marked as not saved.
 */
import { useSubmitMoodCheck } from '@ambrel/api-client';
import {
  EPDS_MAX_SCORE_PER_QUESTION,
  EPDS_QUESTION_COUNT,
  EPDS_QUESTIONS,
  interpretEpdsAnswers,
  scoreEpdsAnswers,
  type EpdsRiskLevel,
} from '@ambrel/domain';
import { useState } from 'react';

import { useOneAtATime } from '@/ui';

/**
 * Ten questions of at most 3 points each give 30.
 */
export const MAX_SCORE = EPDS_QUESTION_COUNT * EPDS_MAX_SCORE_PER_QUESTION;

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

  // The level is judged from the answers as well as the score: a total of 1 can still be high risk
  // when that point comes from the question on self-harm.
  const showResult = (score: number, given: number[], { isSaved }: { isSaved: boolean }) =>
    setResult({ score, maxScore: MAX_SCORE, riskLevel: interpretEpdsAnswers(given, score), isSaved });
  const submit = async (given: number[]) => {
    try {
      const { score } = await submitCheck({ answers: given });
      showResult(score, given, { isSaved: true });
    } catch {
      showResult(scoreEpdsAnswers(given), given, { isSaved: false });
    }
  };
  // Unanswered questions are null and drop out here, so an incomplete set falls short of the count
  // and nothing is sent. It also serves the retry, as the answers stay in the state.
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
