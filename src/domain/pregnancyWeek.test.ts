import { pregnancyProgress } from './pregnancyWeek';

it.each([
  [294, 1, 1], // the due day is further away than a pregnancy is long
  [280, 1, 1],
  [273, 1, 1],
  [272, 2, 1],
  [196, 12, 1],
  [195, 13, 2],
  [91, 27, 2],
  [90, 28, 3],
  [0, 40, 3],
  [-20, 42, 3],
])('%i days before the due day it is week %i in trimester %i', (daysUntilDue, currentWeek, trimester) => {
  expect(pregnancyProgress(daysUntilDue)).toEqual({ currentWeek, trimester });
});
