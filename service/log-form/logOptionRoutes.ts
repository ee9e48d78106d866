/*
 * Lists, adds and removes the options that can be logged. The built-in ones are made from the
 * domain's enums when the module loads, and optionsOf joins them with those from the table.
 * Listing and adding both go through it, so a new option is compared with both kinds, while
 * removing touches the table alone.
 */
import { randomUUID } from 'node:crypto';

import type { LogOption } from '@ambrel/api-client';
import {
  LogOptionCategory,
  logOptionCategorySchema,
  logOptionSlug,
  MoodType,
  SexualActivityType,
  StressTag,
  SymptomType,
} from '@ambrel/domain';
import { z } from 'zod';

import { body, own, query, refuse, routes, type Call } from '../http';
import { stableId } from '../stableId';
import { table } from '../store';

/** What she added. The built-in options are the same for everyone. */
const ownOptions = table<LogOption>('log-options');

const filterSchema = z.object({ category: logOptionCategorySchema.optional() });
const newOptionSchema = z.object({
  category: logOptionCategorySchema,
  name: z.string().trim().min(1).max(100),
});

export function logOptionRoutes() {
  return routes()
    .get('/log-options', (call) => call.json(optionsOf(call, query(call, filterSchema).category)))
    .post('/log-options', async (call) => {
      const { category, name } = await body(call, newOptionSchema);
      const slug = logOptionSlug(name);
      const options = optionsOf(call, category);
      // The slug decides, not the name: two spellings with one slug clash, but the same name may
      // exist in two categories.
      if (options.some((option) => option.slug === slug)) refuse(409, 'That option already exists');

      const id = randomUUID();
      const option = { id, category, slug, name, icon: null, isDefault: false, sortOrder: options.length };
      return call.json(own(call, ownOptions).put(id, option), 201);
    })
    .delete('/log-options/:id', (call) => {
      // A built-in option is not in this table, so its id gets 404 like an unknown one.
      const isRemoved = own(call, ownOptions).remove(call.req.param('id'));
      return isRemoved ? call.body(null, 204) : refuse(404, 'She added no such option');
    });
}

export const optionsOf = (call: Call, category?: LogOptionCategory): LogOption[] =>
  [...BUILT_IN, ...own(call, ownOptions).list()].filter(
    (option) => category === undefined || option.category === category,
  );

/**
 * This runs while the module loads and can call builtIn above its definition because a function
 * declaration is hoisted.
 */
const BUILT_IN: LogOption[] = [
  ...builtIn(LogOptionCategory.SYMPTOM, SymptomType),
  ...builtIn(LogOptionCategory.MOOD, MoodType),
  ...builtIn(LogOptionCategory.STRESS, StressTag),
  ...builtIn(LogOptionCategory.SEXUAL_ACTIVITY, SexualActivityType),
];

function builtIn(category: LogOptionCategory, slugs: Record<string, string>): LogOption[] {
  // The id is made from category and slug instead of at random, so the same option has the same
  // input at each start. sortOrder begins at 0 in each category.
  return Object.values(slugs).map((slug, sortOrder) => ({
    id: stableId(`${category} ${slug}`),
    category,
    slug,
    name: slug,
    icon: null,
    isDefault: true,
    sortOrder,
  }));
}
