/*
 * Checks the score of a single day, then the chart made of several logs: their order, gaps, scales
 * and the least number of values.
 */
import { dayMoodScore, moodAndWeight } from './moodAndWeight';

const log = (day: number, moods: string[], weights: { weightKg?: number; weight?: number } = {}) => ({
  date: `2024-03-${String(day).padStart(2, '0')}`,
  moods: moods.map((type) => ({ type })),
  weightKg: null,
  weight: null,
  ...weights,
});

// A score is the average of the day's moods: ANXIOUS at -0.8 and CALM at 1 give 0.1. An unknown
// mood adds 0 but still divides, so SAD becomes -0.5.
it.each([
  [[], null],
  [['HAPPY', 'SAD'], 0],
  [['SENSITIVE'], -0.4],
  [['CONFUSED', 'EMOTIONAL'], -0.2],
  [['ANXIOUS', 'CALM'], 0.1],
  [['SAD', 'HOPEFUL'], -0.5], // one that she added herself
])('scores a day of %j', (moods, score) => {
  const scored = dayMoodScore(log(1, moods));
  expect(scored).toEqual(score === null ? null : expect.closeTo(score));
});

// On the second, weightKg wins over weight, so the range starts at 60. SENSITIVE lies at -0.4,
// below the limit for a low mood.
it('gives each log a place, with a gap where a value is missing', () => {
  const chart = moodAndWeight([
    log(20, ['SENSITIVE'], { weight: 62 }),
    log(2, [], { weightKg: 60, weight: 61 }),
    log(1, ['HAPPY']),
  ]);
  expect(chart).toEqual({
    days: ['2024-03-01', '2024-03-02', '2024-03-20'],
    mood: [1, null, 0],
    weight: [null, 0, 1],
    weightRange: [60, 62],
    lowMoodIndices: [2],
  });
});

it('draws no line of a single value, and a level one of equal values', () => {
  expect(moodAndWeight([log(1, ['CALM']), log(2, [], { weightKg: 60 })])).toBeNull();
  const chart = moodAndWeight([log(1, ['SAD'], { weightKg: 60 }), log(2, ['DEPRESSED'])]);
  expect(chart).toMatchObject({ mood: [0, 0], weight: null, lowMoodIndices: [0, 1] });
});
