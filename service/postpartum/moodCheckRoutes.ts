/*
 * Takes the answers of a mood questionnaire, stores their score and interpretation, and lists the
 * caller's results. A post goes through moodCheck, which builds the row without the answers
 * themselves; both reads go through latestFirst.
 */
import { randomUUID } from 'node:crypto';

import type { MoodCheck } from '@ambrel/api-client';
import { interpretEpdsAnswers, moodCheckSubmitSchema, scoreEpdsAnswers } from '@ambrel/domain';
import { z } from 'zod';

import { body, own, query, routes, type Call } from '../http';
import { table } from '../store';

export const moodChecks = table<MoodCheck>('mood-checks');

/**
 * The query brings text, so it is coerced first: "5" becomes 5, a missing limit becomes 30, and 0
 * or 101 fails.
 */
const historyQuerySchema = z.object({ limit: z.coerce.number().int().min(1).max(100).default(30) });

export function moodCheckRoutes() {
  return routes()
    .get('/postpartum/mood-check/latest', (call) => call.json(latestFirst(call)[0] ?? null))
    .get('/postpartum/mood-checks', (call) => {
      const { limit } = query(call, historyQuerySchema);
      return call.json(latestFirst(call).slice(0, limit));
    })
    .post('/postpartum/mood-check', async (call) => {
      const { answers } = await body(call, moodCheckSubmitSchema);
      const check = moodCheck(answers, call.var.service.now());
      return call.json(own(call, moodChecks).put(check.id, check), 201);
    });
}

export function moodCheck(answers: number[], date: Date): MoodCheck {
  return {
    id: randomUUID(),
    date: date.toISOString(),
    score: scoreEpdsAnswers(answers),
    interpretation: interpretEpdsAnswers(answers),
  };
}

/**
 * ISO times in UTC sort as text in order of time; comparing b with a puts the newest first.
 */
const latestFirst = (call: Call) =>
  own(call, moodChecks)
    .list()
    .sort((a, b) => b.date.localeCompare(a.date));
