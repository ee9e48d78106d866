import { Hono, type Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { z } from 'zod';

import { findAccount, type Account } from './accounts/accounts';
import { dayIn } from './days';
import type { Service } from './types';
import type { Records, Table } from './store';

/** What every handler finds in its context. */
export interface Env {
  Variables: {
    service: Service;
    /** Who is asking. Only behind `signedIn`. */
    account: Account;
  };
}

export type Call = Context<Env>;

/** A group of routes. Literal paths go before those with parameters: the first that fits answers. */
export const routes = () => new Hono<Env>();

/** Ends the call with an error that the app can read. */
export function refuse(status: ContentfulStatusCode, message: string): never {
  throw new HTTPException(status, { message });
}

// A body takes its time, and meanwhile other calls change what is stored. So a handler reads its body first, and what is
// stored only after it.

/** The body, checked and cleaned by its shape. A call without one counts as an empty object. */
export async function body<Shape extends z.ZodType>(call: Call, shape: Shape): Promise<z.output<Shape>> {
  const isEmpty = (await call.req.text()) === '';
  const value = isEmpty ? {} : await call.req.json().catch(() => refuse(400, 'The body is not JSON'));
  return renewed(call, cleaned(await shape.safeParseAsync(value)));
}

/** The fields of a form, files among them, checked and cleaned by its shape. */
export async function form<Shape extends z.ZodType>(call: Call, shape: Shape): Promise<z.output<Shape>> {
  const value = await call.req.parseBody().catch(() => refuse(400, 'The body is not a form'));
  return renewed(call, cleaned(await shape.safeParseAsync(value)));
}

/** The caller as she is now that her body has arrived. */
function renewed<Value>(call: Call, value: Value): Value {
  const { service, account } = call.var as Partial<Env['Variables']>;
  if (account) call.set('account', findAccount(service!, account.id) ?? refuse(401, 'Sign in first'));
  return value;
}

/** The query, checked and cleaned by its shape. */
export function query<Shape extends z.ZodType>(call: Call, shape: Shape): z.output<Shape> {
  return cleaned(shape.safeParse(call.req.query()));
}

function cleaned<Value>(result: z.ZodSafeParseResult<Value>): Value {
  if (result.success) return result.data;
  const issues = result.error.issues.map(({ path, message }) => `${path.join('.')}: ${message}`);
  return refuse(400, issues.join('; '));
}

/** The caller's own records of a table. */
export function own<Row>(call: Call, table: Table<Row>): Records<Row> {
  return call.var.service.store.rows(table, call.var.account.id);
}

/** Where the caller is, by her device. */
export const timeZone = (call: Call): string => call.req.header('X-Timezone') ?? 'UTC';

/** Names the day that an instant is on in the caller's calendar, wherever she is. */
export const calendarDay =
  (call: Call) =>
  (instant: Date): string =>
    dayIn(timeZone(call), instant);

/** The caller's calendar day. */
export const today = (call: Call): string => calendarDay(call)(call.var.service.now());
