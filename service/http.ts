import { Hono, type Context } from 'hono';
import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import type { z } from 'zod';

import type { Account } from './accounts/accounts';
import { dayIn } from './days';
import type { Service } from './service';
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

/** The body, checked and cleaned by its shape. A call without one counts as an empty object. */
export async function body<Shape extends z.ZodType>(call: Call, shape: Shape): Promise<z.output<Shape>> {
  if ((await call.req.text()) === '') return checked(shape, {});
  return checked(shape, await call.req.json().catch(() => refuse(400, 'The body is not JSON')));
}

/** The fields of a form, files among them, checked and cleaned by its shape. */
export async function form<Shape extends z.ZodType>(call: Call, shape: Shape): Promise<z.output<Shape>> {
  return checked(shape, await call.req.parseBody().catch(() => refuse(400, 'The body is not a form')));
}

/** The query, checked and cleaned by its shape. */
export function query<Shape extends z.ZodType>(call: Call, shape: Shape): z.output<Shape> {
  return checked(shape, call.req.query());
}

function checked<Shape extends z.ZodType>(shape: Shape, value: unknown): z.output<Shape> {
  const result = shape.safeParse(value);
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
