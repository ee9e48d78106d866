import { eachDay } from '@ambrel/domain';

import { daysToMark, historyOf } from './importedHistory';

test('the newest three periods are taken over, and no day to come', () => {
  const flowDays = [
    ...eachDay('2026-01-05', '2026-01-08'),
    ...['2026-02-03', '2026-02-05'], // a day without flow between them
    ...eachDay('2026-03-02', '2026-03-04'),
    ...['2026-03-30', '2026-03-31'],
  ];
  const history = historyOf(flowDays, 'Health Connect')!;
  expect(history).toMatchObject({
    lastPeriodStart: '2026-03-30',
    pastCycles: [
      { startDate: '2026-02-03', periodLength: 3 },
      { startDate: '2026-03-02', periodLength: 3 },
    ],
  });
  expect(daysToMark(history, '2026-03-01', '2026-03-31')).toEqual([
    ...['2026-03-30', '2026-03-31'],
    ...eachDay('2026-03-02', '2026-03-04'),
  ]);
  expect(historyOf([], 'Health Connect')).toBeNull();
});
