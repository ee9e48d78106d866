/*
 * Checks the scoring of the answers, the limits between the risk levels, and the last question,
 * which can outweigh the score.
 */
import { interpretEpdsAnswers, interpretEpdsScore, scoreEpdsAnswers } from '@ambrel/domain';

// The first answer scores 0 in questions 1, 2 and 4 and 3 in the other seven, hence 21.
test.each([
  ['the first answer everywhere', [0, 0, 0, 0, 0, 0, 0, 0, 0, 0], 21],
  ['the mildest answer everywhere', [0, 0, 3, 0, 3, 3, 3, 3, 3, 3], 0],
  ['the gravest answer everywhere', [3, 3, 0, 3, 0, 0, 0, 0, 0, 0], 30],
  ['two answers and nothing else', [1, null, 0], 4],
])('%s score %d', (_, answers, score) => {
  expect(scoreEpdsAnswers(answers)).toBe(score);
});

test.each([
  [9, 'low_risk'],
  [10, 'possible'],
  [12, 'possible'],
  [13, 'high_risk'],
])('a score of %d means %s', (score, level) => {
  expect(interpretEpdsScore(score)).toBe(level);
});

// "Hardly ever" brings the total to just 1, yet the result is high risk.
test.each([
  ['hardly ever', 2, 'high_risk'],
  ['never', 3, 'low_risk'],
])('thoughts of harming herself "%s" and nothing else mean %s', (_, last, level) => {
  expect(interpretEpdsAnswers([0, 0, 3, 0, 3, 3, 3, 3, 3, last])).toBe(level);
});
