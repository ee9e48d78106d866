/*
 * Reads and saves which log fields an account is shown and in what order. A choice is kept under
 * the account's stage, and reading merges it with the defaults of that stage, so a saved list need
 * not name each field.
 */
import type { LogFieldConfig } from '@ambrel/api-client';
import {
  Gender,
  GOAL_DEFAULT_FIELDS,
  LogFieldName,
  logFieldConfigSchema,
  MALE_DEFAULT_FIELDS,
  UserGoal,
} from '@ambrel/domain';
import { z } from 'zod';

import type { Account } from '../accounts/accounts';
import { body, own, routes } from '../http';
import { table } from '../store';

/** By goal: a new goal brings the fields that suit it, and going back brings her own choice again. */
const logFields = table<LogFieldConfig[]>('log-fields');

export function logFieldRoutes() {
  return routes()
    .get('/log-fields', (call) => {
      const { account } = call.var;
      const chosen = own(call, logFields).get(stageOf(account)) ?? [];
      // Fields that the saved list lacks come after it, with their default visibility. With 3
      // chosen fields the first added one gets sortOrder 3.
      const added = defaultFields(account).filter(({ field }) => !chosen.some((own) => own.field === field));
      return call.json([
        ...chosen,
        ...added.map((config, i) => ({ ...config, sortOrder: chosen.length + i })),
      ]);
    })
    .put('/log-fields', async (call) => {
      const fields = await body(call, z.array(logFieldConfigSchema));
      return call.json(own(call, logFields).put(stageOf(call.var.account), fields));
    });
}

/**
 * A missing goal shares its record with TRACKING; a man's goal plays no part.
 */
const stageOf = ({ gender, goal }: Account): UserGoal | Gender.MALE =>
  gender === Gender.MALE ? gender : (goal ?? UserGoal.TRACKING);

function defaultFields(account: Account): LogFieldConfig[] {
  const stage = stageOf(account);
  const shown = stage === Gender.MALE ? MALE_DEFAULT_FIELDS : GOAL_DEFAULT_FIELDS[stage];
  const hidden = Object.values(LogFieldName).filter((field) => !shown.includes(field));
  // Position decides visibility: with 4 fields in shown, 0 to 3 are visible and the rest follow
  // hidden.
  return [...shown, ...hidden].map((field, sortOrder) => ({
    field,
    visible: sortOrder < shown.length,
    sortOrder,
  }));
}
