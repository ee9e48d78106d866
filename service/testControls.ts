/*
 * Lets tests steer the running service over HTTP. The routes under `/__test` change and read its
 * test state, and a middleware around `/api/v1` carries out the faults planned there and records
 * the requests. Both meet in `service.test`: a fault sent to `/faults` waits for the next request
 * that fits it. Requests to the controls themselves aren't recorded.
 */
import type { HttpBindings } from '@hono/node-server';
import { createMiddleware } from 'hono/factory';
import { z } from 'zod';

import { findAccountByEmail } from './accounts/accounts';
import { endSessionsOf, expireSessionsOf } from './accounts/sessions';
import { lastLinkToken, linkChat } from './accounts/telegramChats';
import { body, refuse, routes, type Call, type Env } from './http';
import { changeAppState } from './settings/appState';
import { faultSchema } from './testState';

/**
 * Since all fields are optional, a test sends just those it wants to change. For `updateStatus`,
 * null is a value of its own and differs from leaving it out.
 */
const stateSchema = z
  .object({
    maintenanceMode: z.boolean(),
    updateStatus: z.enum(['update_required', 'update_recommended']).nullable(),
    features: z.record(z.string(), z.boolean()),
    consentVersion: z.string(),
  })
  .partial();

const sessionsSchema = z.object({
  email: z.string(),
  /** Access tokens run out; the refresh tokens still work. */
  expire: z.boolean().optional(),
  /** Both are refused from now on. */
  revoke: z.boolean().optional(),
});

/** She followed the last link to the bot that she asked for, and is `username` there. */
const telegramStartSchema = z.object({ email: z.string(), username: z.string().optional() });

export function testControls() {
  const controls = routes()
    .post('/reset', (call) => {
      call.var.service.test.reset();
      call.var.service.reset();
      return call.json({});
    })
    .get('/requests', (call) => call.json(call.var.service.test.requests))
    .delete('/requests', (call) => {
      call.var.service.test.requests = [];
      return call.json({});
    })
    .get('/mails', (call) => call.json(call.var.service.test.mails))
    .post('/faults', async (call) => {
      call.var.service.test.fail(await body(call, faultSchema));
      return call.json({});
    })
    .post('/state', async (call) =>
      call.json(changeAppState(call.var.service, await body(call, stateSchema))),
    )
    .post('/sessions', async (call) => {
      const { email, expire, revoke } = await body(call, sessionsSchema);
      const account = findAccountByEmail(call.var.service, email) ?? refuse(404, 'There is no such account');
      if (expire) expireSessionsOf(call.var.service, account.id);
      if (revoke) endSessionsOf(call.var.service, account.id);
      return call.json({});
    })
    .post('/identities', async (call) => {
      // `sub` is required; a loose object lets all other claims through to the token.
      const claims = await body(call, z.looseObject({ sub: z.string() }));
      return call.json({ idToken: await call.var.service.test.identities.issueToken(claims) });
    })
    .post('/telegram-start', async (call) => {
      const { email, username = null } = await body(call, telegramStartSchema);
      const { service } = call.var;
      const account = findAccountByEmail(service, email) ?? refuse(404, 'There is no such account');
      linkChat(service, lastLinkToken(service, account.id), { chatId: 'test', username });
      return call.json({});
    })
    .post('/now', async (call) => {
      const { iso } = await body(call, z.object({ iso: z.string() }));
      // Kept as the distance from the real clock, not as a fixed moment: an hour ahead gives about
      // 3,600,000.
      call.var.service.test.clockOffset = Date.parse(iso) - Date.now();
      return call.json({});
    });

  // Hono runs handlers in the order they were added, so these routes have to be mounted before the
  // API for the middleware to wrap it.
  return routes().route('/__test', controls).use('/api/v1/*', recordAndFail);
}

const recordAndFail = createMiddleware<Env>(async (call, next) => {
  const { test } = call.var.service;
  const path = call.req.path.replace('/api/v1', '');
  // A body can be read only once. Reading a clone leaves the original to the handler.
  const text = await call.req.raw.clone().text();
  // Taken before any waiting, so that a request arriving in the meantime can't use up the same
  // turn of the fault.
  const fault = test.takeFault(call.req.method, path);

  if (fault?.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
  await fault?.until;
  if (fault?.drop) call.res = dropConnection(call);
  else if (fault?.webPage)
    call.res = call.html('<h1>We will be back soon</h1>', (fault.status ?? 200) as 200);
  else if (fault?.status) call.res = call.json({ message: 'Failed on request' }, fault.status as 500);
  else await next();
  // Comes after `next`, so the work is done and only its answer gets lost.
  if (fault?.loseAnswer) call.res = dropConnection(call);

  // Recorded last, when the status is known. A request that is being delayed or held doesn't show
  // up until it has been answered.
  test.requests.push({
    method: call.req.method,
    path,
    headers: call.req.header(),
    body: parsed(text),
    status: call.res.status,
  });
});

/** Seen from the app, the network is gone. Where there is no connection to cut, the header says so. */
function dropConnection(call: Call): Response {
  (call.env as Partial<HttpBindings> | undefined)?.incoming?.socket.destroy();
  return new Response(null, { status: 503, headers: { 'X-Dropped': 'yes' } });
}

function parsed(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    // What isn't JSON is recorded as it came; a request without a body gives an empty string.
    return text;
  }
}
