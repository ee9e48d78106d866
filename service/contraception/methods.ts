/*
 * Keeps the contraceptive methods and answers which one applied on a given day. Starting a method
 * ends the active one, and ended methods stay on record so that past days can still be matched to
 * theirs. The lookups by day build on the order of listMethods, so a change to that sort changes
 * which method they pick.
 */
import { randomUUID } from 'node:crypto';

import type { ContraceptionEvent, ContraceptionMethod } from '@ambrel/api-client';
import {
  addToDay,
  DAILY_INTAKE_METHODS,
  daysFrom,
  type createContraceptionMethodSchema,
} from '@ambrel/domain';
import type { z } from 'zod';

import { table, type Records } from '../store';

const EXPIRES_SOON_DAYS = 90;

/**
 * Holds the bare expiry date, because expiryInfo depends on the day it is read.
 */
interface StoredMethod extends Omit<ContraceptionMethod, 'expiryInfo'> {
  expiryDate: string | null;
}

export const contraceptionMethods = table<StoredMethod>('contraception-methods');
export const contraceptionEvents = table<ContraceptionEvent & { methodId: string }>('contraception-events');

type Methods = Records<StoredMethod>;

/** The method in use first, then the latest. */
export const listMethods = (methods: Methods): StoredMethod[] =>
  methods
    .list()
    .sort((a, b) => Number(b.isActive) - Number(a.isActive) || b.startDate.localeCompare(a.startDate));

export const activeMethod = (methods: Methods): StoredMethod | undefined =>
  methods.list().find(({ isActive }) => isActive);

/** A new method takes the place of the one in use, which ends the day before. */
export function startMethod(methods: Methods, input: z.output<typeof createContraceptionMethodSchema>) {
  const former = activeMethod(methods);
  // A new method from 10 May ends the former on 9 May. This comes before the put, so that
  // activeMethod has one to find, not two.
  if (former) stopMethod(methods, former, addToDay(input.startDate, -1));

  const id = randomUUID();
  return methods.put(id, {
    id,
    type: input.type,
    product: input.product ?? null,
    startDate: input.startDate,
    endDate: null,
    reminderTime: input.reminderTime ?? null,
    expiryDate: input.expiryDate ?? null,
    notes: input.notes ?? null,
    isActive: true,
  });
}

export function stopMethod(methods: Methods, method: StoredMethod, lastDay: string): void {
  // A method never ends before it began. If the former also started on 10 May, the 9th is raised
  // to the 10th, and both cover that day; methodOnDay then picks the active one, which is listed
  // first.
  const endDate = lastDay < method.startDate ? method.startDate : lastDay;
  if (method.isActive) methods.put(method.id, { ...method, isActive: false, endDate });
}

export function toContraceptionMethod(
  { expiryDate, ...method }: StoredMethod,
  today: string,
): ContraceptionMethod {
  if (!expiryDate) return { ...method, expiryInfo: null };
  // Zero on the expiry day and negative after it, so an expired method also has isExpiringSoon
  // set.
  const daysUntilExpiry = daysFrom(today, expiryDate);
  const isExpiringSoon = daysUntilExpiry <= EXPIRES_SOON_DAYS;
  return { ...method, expiryInfo: { expiryDate, isExpiringSoon, daysUntilExpiry } };
}

/** The daily pill that a day's answer belongs to: the one in use on that day, else the latest. */
export const pillOfDay = (methods: Methods, day: string): StoredMethod | undefined =>
  pillInUse(methods, day) ?? listPills(methods)[0];

/**
 * Unlike pillOfDay, gives undefined when no pill covers the day.
 */
export const pillInUse = (methods: Methods, day: string): StoredMethod | undefined =>
  listPills(methods).find((method) => isInUse(method, day));

/** The method that a day stood under, whatever came after it. */
export const methodOnDay = (methods: Methods, day: string): StoredMethod | undefined =>
  listMethods(methods).find((method) => isInUse(method, day));

/**
 * Both ends are inclusive, and a null endDate leaves the range open.
 */
const isInUse = ({ startDate, endDate }: StoredMethod, day: string): boolean =>
  startDate <= day && (endDate === null || day <= endDate);

/**
 * Filtering keeps the order, so the first entry is the active pill or else the one started last.
 */
const listPills = (methods: Methods) =>
  listMethods(methods).filter(({ type }) => DAILY_INTAKE_METHODS.includes(type));
