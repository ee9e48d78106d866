/*
 * Answers the calls for the personality test, the biorhythms and the daily summary, and saves the
 * birth date that the last two are reckoned from. The test is left to personalityTest; the numbers
 * come from the domain's calculators on each call, and none of them are stored here.
 */
import type { EsotericSummary } from '@ambrel/api-client';
import {
  calcBiorhythms,
  dateOfDay,
  getBiorhythmForMonth,
  getLifePathNumber,
  getPersonalDayNumber,
  getZodiacSign,
  mbtiMessageSchema,
  updateBirthDateSchema,
} from '@ambrel/domain';
import { z } from 'zod';

import { changeAccount } from '../accounts/accounts';
import { body, query, routes, today, type Call } from '../http';
import { changePreferences } from '../settings/preferences';
import { answerTest, personalityOf, startTest } from './personalityTest';

/**
 * Lets "2026-04" through and stops "2026-00" and "2026-13", so the split below finds a year and a
 * month.
 */
const monthSchema = z.object({ month: z.string().regex(/^\d{4}-(0[1-9]|1[0-2])$/) });

export function esotericRoutes() {
  return routes()
    .post('/esoteric/mbti/start', (call) => call.json(startTest(call)))
    .get('/esoteric/mbti/result', (call) => call.json(personalityOf(call)))
    .post('/esoteric/mbti/:sessionId/message', async (call) => {
      const { content } = await body(call, mbtiMessageSchema);
      return call.json(answerTest(call, call.req.param('sessionId'), content));
    })
    .get('/esoteric/biorhythms', (call) => {
      // "2026-04" becomes 2026 and 4: the month is passed on counted from 1, not from 0 as Date
      // does.
      const [year, month] = query(call, monthSchema).month.split('-').map(Number) as [number, number];
      const birthDate = birthDateOf(call);
      // Without a birth date the month is an empty list, whereas the summary is null.
      return call.json(birthDate ? getBiorhythmForMonth(birthDate, year, month) : []);
    })
    .get('/esoteric/daily-summary', (call) => call.json(summaryOf(call)))
    .patch('/users/me/birth-date', async (call) => {
      const { birthDate } = await body(call, updateBirthDateSchema);
      changeAccount(call.var.service, call.var.account.id, { birthDate });
      return call.body(null, 204);
    })
    .post('/users/me/dismiss-discovery', (call) => {
      changePreferences(call.var.service, call.var.account.id, { esotericDiscoveryDismissed: true });
      return call.body(null, 204);
    });
}

function summaryOf(call: Call): EsotericSummary | null {
  const birthDate = birthDateOf(call);
  // Every part of the summary needs the birth date, so there is no partial one.
  if (!birthDate) return null;
  const day = dateOfDay(today(call)); // the calculators read this machine's calendar
  return {
    zodiacSign: getZodiacSign(birthDate),
    lifePathNumber: getLifePathNumber(birthDate),
    personalDayNumber: getPersonalDayNumber(birthDate, day),
    biorhythms: calcBiorhythms(birthDate, day),
  };
}

/**
 * Null until the account has a birth date. Both callers check for it before they calculate.
 */
const birthDateOf = ({ var: { account } }: Call): Date | null =>
  account.birthDate ? new Date(account.birthDate) : null;
