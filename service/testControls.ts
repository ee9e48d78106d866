import type { HttpBindings } from '@hono/node-server';
import { createMiddleware } from 'hono/factory';
import { z } from 'zod';

import { findAccountByEmail } from './accounts/accounts';
import { TestIdentities } from './accounts/testIdentities';
import { endSessionsOf, expireSessionsOf } from './accounts/sessions';
import { body, refuse, routes, type Call, type Env } from './http';
import type { Mail } from './mail';
import { changeAppState } from './settings/appState';

const faultSchema = z.object({
  method: z.string(),
  /** Below /api/v1. A star at the end stands for any rest. */
  path: z.string(),
  status: z.int().optional(),
  /** Ends the connection without an answer. */
  drop: z.boolean().optional(),
  delayMs: z.int().optional(),
  times: z.int().default(1),
});

export type Fault = z.input<typeof faultSchema>;

interface RecordedRequest {
  method: string;
  path: string;
  headers: Record<string, string>;
  body: unknown;
  status: number;
}

/** What a test has told the service to do, and what the service has seen since. */
export class TestControlState {
  clockOffset = 0;
  faults: z.output<typeof faultSchema>[] = [];
  requests: RecordedRequest[] = [];
  mails: Mail[] = [];
  readonly identities = new TestIdentities();

  fail(fault: Fault): void {
    this.faults.push(faultSchema.parse(fault));
  }

  takeFault(method: string, path: string) {
    const fault = this.faults.find(
      (candidate) =>
        candidate.times > 0 &&
        candidate.method.toUpperCase() === method &&
        (candidate.path.endsWith('*')
          ? path.startsWith(candidate.path.slice(0, -1))
          : path === candidate.path),
    );
    if (fault) fault.times -= 1;
    return fault;
  }

  reset(): void {
    this.clockOffset = 0;
    this.faults = [];
    this.requests = [];
    this.mails = [];
  }
}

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
      const claims = await body(call, z.looseObject({ sub: z.string() }));
      return call.json({ idToken: await call.var.service.test.identities.issueToken(claims) });
    })
    .post('/now', async (call) => {
      const { iso } = await body(call, z.object({ iso: z.string() }));
      call.var.service.test.clockOffset = Date.parse(iso) - Date.now();
      return call.json({});
    });

  return routes().route('/__test', controls).use('/api/v1/*', recordAndFail);
}

const recordAndFail = createMiddleware<Env>(async (call, next) => {
  const { test } = call.var.service;
  const path = call.req.path.replace('/api/v1', '');
  const text = await call.req.raw.clone().text();
  const fault = test.takeFault(call.req.method, path);

  if (fault?.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
  if (fault?.drop) call.res = dropConnection(call);
  else if (fault?.status) call.res = call.json({ message: 'Failed on request' }, fault.status as 500);
  else await next();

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
    return text;
  }
}
