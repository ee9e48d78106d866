/*
 * Runs a test question by question in a chat and turns the answers into a four-letter type. The
 * open test and the latest result are stored per caller under one fixed key, so there is at most
 * one of each. The number of answers taken so far also says which question is open: an unclear
 * answer leaves it as it is, and the same question comes once more. After the last answer the
 * letters are counted, the result replaces the one before, and the test is removed.
 */
import { randomUUID } from 'node:crypto';

import type { MbtiLetter, MbtiMessage, MbtiReply, MbtiResult, MbtiSession } from '@ambrel/api-client';
import { MBTI_TYPES } from '@ambrel/domain';

import { meanings } from '../assistant/phrases';
import { own, refuse, type Call } from '../http';
import { table } from '../store';
import { QUESTIONS, type Question } from './personalityQuestions';

interface Test {
  id: string;
  messages: MbtiMessage[];
  /** For each question answered, the letters that her answer speaks for: one, or both when she stands between them. */
  answers: MbtiLetter[][];
  /** Her last answer spoke for neither or for both, and she was asked once more. */
  isAskedAgain: boolean;
}

const tests = table<Test>('personality-tests');
export const personalities = table<MbtiResult>('personalities');

const CURRENT = 'current';
/**
 * The order here is the order of the letters in the finished type, and the left letter wins a tie.
 */
const PAIRS: [MbtiLetter, MbtiLetter][] = [
  ['E', 'I'],
  ['S', 'N'],
  ['T', 'F'],
  ['J', 'P'],
];

/** Goes on with the test that she left, or begins a new one. */
export function startTest(call: Call): MbtiSession {
  const open = own(call, tests).get(CURRENT);
  // A stored test begins with its greeting, so there is a last message to show again.
  if (open) return { sessionId: open.id, history: open.messages, message: open.messages.at(-1)! };

  const message = said(
    `Hello! I have ${QUESTIONS.length} short questions for you. Answer in your own words; there is no right or wrong.\n\n${QUESTIONS[0]!.text}`,
  );
  const test = { id: randomUUID(), messages: [message], answers: [], isAskedAgain: false };
  own(call, tests).put(CURRENT, test);
  return { sessionId: test.id, message };
}

export function answerTest(call: Call, sessionId: string, content: string): MbtiReply {
  const test = own(call, tests).get(CURRENT);
  const question = test && QUESTIONS[test.answers.length];
  // An id from an earlier test is refused too, so a late answer can't land in a newer one.
  if (!question || test.id !== sessionId) return refuse(404, 'There is no such test');

  const letters = lettersIn(content, question);
  const isClear = letters.length === 1;
  const isTaken = isClear || test.isAskedAgain;
  const answers = isTaken
    ? [...test.answers, isClear ? letters : question.options.map(([letter]) => letter)]
    : test.answers;
  // If the answer wasn't taken, this is the same question again, so the test can end only on a
  // taken answer.
  const next = QUESTIONS[answers.length];
  if (!next) return finish(call, answers);

  const message = said(
    isTaken ? next.text : `If you had to choose, which is a little closer to you? ${question.text}`,
  );
  const messages = [...test.messages, said(content, 'user'), message];
  own(call, tests).put(CURRENT, { ...test, messages, answers, isAskedAgain: !isTaken });
  return { message, completed: false };
}

function finish(call: Call, answers: MbtiLetter[][]): MbtiReply {
  const result = resultOf(answers);
  own(call, personalities).put(CURRENT, result);
  own(call, tests).remove(CURRENT);
  const title = MBTI_TYPES[result.type]?.title ?? '';
  return {
    message: said(
      `Thank you! Your answers are closest to ${result.type}, ${title}. Take it as a mirror for today, not as a verdict: people are more than four letters.`,
    ),
    completed: true,
    result,
  };
}

export const personalityOf = (call: Call): MbtiResult | null => own(call, personalities).get(CURRENT) ?? null;

function resultOf(answers: MbtiLetter[][]): MbtiResult {
  const scores = { E: 0, I: 0, S: 0, N: 0, T: 0, F: 0, J: 0, P: 0 };
  for (const letter of answers.flat()) scores[letter] += 1;
  // With E 2 and I 1 the first letter is E; with 1 and 1 it is E as well.
  return {
    type: PAIRS.map(([left, right]) => (scores[left] >= scores[right] ? left : right)).join(''),
    scores,
  };
}

/**
 * An answer by place must be the whole text: "The second one." picks the second option, while "a
 * walk" is no choice of "a" and goes on to be read for its meaning.
 */
function lettersIn(answer: string, { options }: Question): MbtiLetter[] {
  const text = answer.toLowerCase().replaceAll('’', "'");
  const byPlace = /^(the )?(first|second|a|b|1|2)( one)?\W*$/.exec(text.trim())?.[2];
  if (byPlace) return [options[['first', 'a', '1'].includes(byPlace) ? 0 : 1][0]];
  return meanings(text, options);
}

const said = (content: string, role: MbtiMessage['role'] = 'assistant'): MbtiMessage => ({
  id: randomUUID(),
  role,
  content,
});
