/*
 * Serves the contraception records over HTTP: methods with their events, daily pill answers, and
 * emergency doses. Handlers read their input through a schema, then work on the caller's own
 * tables or hand over to the functions for methods, pill answers and doses. Methods are stored
 * without their expiry details, so each answer that holds one goes through toContraceptionMethod
 * with today's date. Pill answers live in the daily logs, which is why the intake routes read
 * those.
 */
import { randomUUID } from 'node:crypto';

import {
  contraceptionEventQuerySchema,
  createContraceptionEventSchema,
  createContraceptionMethodSchema,
  intakeQuerySchema,
  logEmergencyContraceptionSchema,
  recordIntakeSchema,
  updateContraceptionMethodSchema,
} from '@ambrel/domain';

import { dailyLogs } from '../daily-logs/dailyLogs';
import { realDay } from '../daily-logs/dailyLogRoutes';
import { body, calendarDay, own, query, refuse, routes, today, type Call } from '../http';
import { emergencyStatus, listEmergencyDoses, recordEmergencyDose } from './emergencyDoses';
import {
  activeMethod,
  contraceptionEvents,
  contraceptionMethods,
  listMethods,
  pillOfDay,
  startMethod,
  stopMethod,
  toContraceptionMethod,
} from './methods';
import { answerPill, pillIntakes } from './pillAnswers';

export function contraceptionRoutes() {
  return routes()
    .route('/contraception/methods', methodRoutes())
    .route('/contraception/intake', intakeRoutes())
    .route('/contraception/emergency', emergencyRoutes());
}

function methodRoutes() {
  return routes()
    .get('/', (call) => {
      const methods = listMethods(own(call, contraceptionMethods));
      return call.json(methods.map((method) => toContraceptionMethod(method, today(call))));
    })
    .get('/active', (call) => {
      const method = activeMethod(own(call, contraceptionMethods));
      // With no method in use the answer is JSON null, not a 404.
      return call.json(method ? toContraceptionMethod(method, today(call)) : null);
    })
    .post('/', async (call) => {
      const input = await body(call, createContraceptionMethodSchema);
      // Both dates pass through realDay before startMethod, which ends the former method as soon
      // as it runs.
      realDay(input.startDate);
      if (input.expiryDate) realDay(input.expiryDate);
      const method = startMethod(own(call, contraceptionMethods), input);
      return call.json(toContraceptionMethod(method, today(call)), 201);
    })
    .put('/:id', async (call) => {
      const change = await body(call, updateContraceptionMethodSchema);
      if (change.expiryDate) realDay(change.expiryDate);
      const method = methodOf(call);
      // The change is laid over the stored method, so fields it does not name keep their values.
      const saved = own(call, contraceptionMethods).put(method.id, { ...method, ...change });
      return call.json(toContraceptionMethod(saved, today(call)));
    })
    .delete('/:id', (call) => {
      // Nothing is erased: the method ends with today as its last day and stays in the list. One
      // that has already ended keeps its old end date.
      stopMethod(own(call, contraceptionMethods), methodOf(call), today(call));
      return call.body(null, 204);
    })
    .get('/:id/events', (call) => {
      const { startDate = '', endDate = '9999-12-31' } = query(call, contraceptionEventQuerySchema);
      const { id } = methodOf(call);
      const events = own(call, contraceptionEvents)
        .list()
        .filter(({ methodId, occurredAt }) => {
          // The moment becomes a calendar day first, so an event late on endDate still counts.
          // Both limits are inclusive, and days compare correctly as text because year, month and
          // day stand in that order.
          const day = calendarDay(call)(new Date(occurredAt));
          return methodId === id && day >= startDate && day <= endDate;
        });
      // Latest first, sorted on the new array that filter made.
      return call.json(events.sort((a, b) => b.occurredAt.localeCompare(a.occurredAt)));
    })
    .post('/:id/events', async (call) => {
      const { notes = null, ...event } = await body(call, createContraceptionEventSchema);
      // The method is looked up before the event is written, so an unknown id leaves no event
      // behind.
      const { id: methodId } = methodOf(call);
      const id = randomUUID();
      return call.json(own(call, contraceptionEvents).put(id, { id, methodId, notes, ...event }), 201);
    });
}

/**
 * Handlers use the result at once, so they rely on refuse not returning.
 */
const methodOf = (call: Call) =>
  own(call, contraceptionMethods).get(call.req.param('id') ?? '') ?? refuse(404, 'There is no such method');

function intakeRoutes() {
  return routes()
    .get('/', (call) => {
      const { startDate, endDate } = query(call, intakeQuerySchema);
      const logs = own(call, dailyLogs)
        .list()
        .filter(({ date }) => date >= startDate && date <= endDate)
        .sort((a, b) => a.date.localeCompare(b.date));
      return call.json(pillIntakes(call, logs));
    })
    .post('/', async (call) => {
      const { date, taken } = await body(call, recordIntakeSchema);
      // Refuses only if she has no daily pill on record at all, since pillOfDay falls back to the
      // latest one. The same lookup in pillIntakes then succeeds, which is why element 0 below
      // exists.
      if (!pillOfDay(own(call, contraceptionMethods), realDay(date))) refuse(409, 'She takes no daily pill');
      return call.json(pillIntakes(call, [answerPill(call, date, taken)])[0], 201);
    });
}

function emergencyRoutes() {
  return routes()
    .get('/cooldown', (call) => {
      // Without any dose the status has no cooldownEndsAt, and the client gets null instead.
      const { onCooldown, cooldownEndsAt = null } = emergencyStatus(call);
      return call.json({ onCooldown, cooldownEndsAt });
    })
    .get('/history', (call) => call.json(listEmergencyDoses(call)))
    .post('/', async (call) =>
      call.json(recordEmergencyDose(call, await body(call, logEmergencyContraceptionSchema)), 201),
    );
}
