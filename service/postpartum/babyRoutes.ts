/*
 * Serves the caller's baby record: reads the last one listed, creates one, changes one by its id.
 * The table is exported because the period-return check takes the birth date from that same last
 * row.
 */
import { randomUUID } from 'node:crypto';

import type { Baby } from '@ambrel/api-client';
import { createBabySchema, updateBabySchema } from '@ambrel/domain';

import { realDay } from '../daily-logs/dailyLogRoutes';
import { body, own, refuse, routes } from '../http';
import { table } from '../store';

export const babies = table<Baby>('babies');

export function babyRoutes() {
  return routes()
    .get('/baby', (call) => call.json(own(call, babies).list().at(-1) ?? null))
    .post('/baby', async (call) => {
      const baby = { id: randomUUID(), ...(await body(call, createBabySchema)) };
      realDay(baby.birthDate);
      return call.json(own(call, babies).put(baby.id, baby), 201);
    })
    .patch('/baby/:id', async (call) => {
      const change = await body(call, updateBabySchema);
      const baby = own(call, babies).get(call.req.param('id')) ?? refuse(404, 'There is no such baby');
      // The change is laid over the stored row, so a field absent from it keeps its value.
      return call.json(own(call, babies).put(baby.id, { ...baby, ...change }));
    });
}
