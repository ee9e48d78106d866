import {
  formatDate,
  ContraceptionEventType,
  ContraceptionMethodType,
  type createContraceptionEventSchema,
  type createContraceptionMethodSchema,
  type recordIntakeSchema,
  type updateContraceptionMethodSchema,
} from '@ambrel/domain';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import type { z } from 'zod';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { createOnce } from '../once';
import { path } from '../path';
import { METHOD_EVENTS_KEY, METHODS_KEY, PILL_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, day, flag, list, needed, number, or, record, text, yesNo } from '../records';
import type { DayRange } from './cycles';

export interface ContraceptionMethod {
  id: string;
  type: ContraceptionMethodType;
  /** The brand, as she wrote it. */
  product: string | null;
  startDate: string;
  /** The last day of a method that she has stopped. */
  endDate: string | null;
  /** Such as "08:30". Only for a daily pill. */
  reminderTime: string | null;
  notes: string | null;
  /** At most one method is in use. */
  isActive: boolean;
  /** For a device that has to be replaced one day. */
  expiryInfo: { expiryDate: string; isExpiringSoon: boolean; daysUntilExpiry: number } | null;
}

const asMethod = record<ContraceptionMethod>({
  id: needed(text),
  type: needed(anyOf(ContraceptionMethodType)),
  product: text,
  startDate: or(day, ''),
  endDate: day,
  reminderTime: text,
  notes: text,
  isActive: flag,
  expiryInfo: record<NonNullable<ContraceptionMethod['expiryInfo']>>({
    expiryDate: needed(day),
    isExpiringSoon: flag,
    daysUntilExpiry: needed(number),
  }),
});

/** A day of a daily pill. */
export interface ContraceptionIntake {
  methodId: string;
  date: string;
  /** Taken or missed. */
  taken: boolean;
  takenAt: string | null;
}

const asPill = record<ContraceptionIntake>({
  methodId: or(text, ''),
  date: needed(day),
  taken: needed(yesNo),
  takenAt: text,
});

export interface DayIntakeStatus {
  hasRecord: boolean;
  taken: boolean;
  takenAt: string | null;
}

export interface ContraceptionEvent {
  id: string;
  type: ContraceptionEventType;
  occurredAt: string;
  notes: string | null;
}

const asEvent = record<ContraceptionEvent>({
  id: needed(text),
  type: needed(anyOf(ContraceptionEventType)),
  occurredAt: needed(text),
  notes: text,
});

/** Never taken for fresh: an edit sends the whole method, and would undo what another device has changed. */
export const useContraceptionMethods = () =>
  useQuery({ queryKey: METHODS_KEY, queryFn: readMethods, staleTime: 0 });

const readMethods = () => read('/contraception/methods', list(asMethod));

export const useActiveContraceptionMethod = ({ enabled = true } = {}) =>
  useQuery({
    queryKey: [...METHODS_KEY, 'active'],
    queryFn: () => read('/contraception/methods/active', asMethod),
    enabled,
  });

const readIntakes = (range: DayRange) => read('/contraception/intake', list(asPill), range);

export const useContraceptionIntakes = ({ startDate, endDate }: DayRange) =>
  useQuery({
    queryKey: [...PILL_KEY, startDate, endDate],
    queryFn: () => readIntakes({ startDate, endDate }),
    enabled: startDate !== '' && endDate !== '',
  });

/** Today's pill. The day is taken once, when the screen first needs it. */
export function useTodayIntake() {
  const [today] = useState(() => formatDate(new Date()));
  return useDayIntake('today', today);
}

export const useIntakeByDate = ({ date }: { date: string }) => useDayIntake('date', date);

const useDayIntake = (kind: 'today' | 'date', date: string) =>
  useQuery({
    queryKey: [...PILL_KEY, kind, date],
    queryFn: async (): Promise<DayIntakeStatus> => {
      const intakes = await readIntakes({ startDate: date, endDate: date });
      const intake = intakes.find((candidate) => candidate.date === date);
      return {
        hasRecord: intake !== undefined,
        taken: intake?.taken ?? false,
        takenAt: intake?.takenAt ?? null,
      };
    },
    enabled: date !== '',
  });

/** Without a range, every event of the method. */
export const useContraceptionEvents = ({
  methodId,
  startDate,
  endDate,
}: { methodId: string } & Partial<DayRange>) =>
  useQuery({
    queryKey: [...METHOD_EVENTS_KEY, methodId, startDate, endDate],
    queryFn: () => readEvents(methodId, { startDate, endDate }),
    enabled: methodId !== '',
  });

const readEvents = (methodId: string, range?: Partial<DayRange>) =>
  read(path`/contraception/methods/${methodId}/events`, list(asEvent), range);

export const useCreateContraceptionMethod = () =>
  useChange('contraceptionMethod', (method: z.input<typeof createContraceptionMethodSchema>) =>
    createOnce({
      what: method,
      send: async () => (await apiClient.post<ContraceptionMethod>('/contraception/methods', method)).data,
      list: readMethods,
    }),
  );

interface ContraceptionMethodChange {
  id: string;
  input: z.input<typeof updateContraceptionMethodSchema>;
}

export const useUpdateContraceptionMethod = () =>
  useChange(
    'contraceptionMethod',
    async ({ id, input }: ContraceptionMethodChange) =>
      (await apiClient.put<ContraceptionMethod>(path`/contraception/methods/${id}`, input)).data,
  );

export const useDeactivateContraceptionMethod = () =>
  useChange(
    'contraceptionMethod',
    async (id: string) => void (await apiClient.delete(path`/contraception/methods/${id}`)),
    {
      write(cache, _answer, id) {
        const stop = (method: ContraceptionMethod) =>
          method.id === id ? { ...method, isActive: false, endDate: formatDate(new Date()) } : method;
        cache.setQueryData<ContraceptionMethod[]>(METHODS_KEY, (methods) => methods?.map(stop));
      },
    },
  );

export const useRecordIntake = () =>
  useChange(
    'pill',
    async (intake: z.input<typeof recordIntakeSchema>) =>
      (await apiClient.post<ContraceptionIntake>('/contraception/intake', intake)).data,
  );

interface NewContraceptionEvent {
  methodId: string;
  input: z.input<typeof createContraceptionEventSchema>;
}

export const useLogContraceptionEvent = () =>
  useChange('contraceptionEvent', ({ methodId, input }: NewContraceptionEvent) =>
    createOnce({
      what: { methodId, type: input.type, notes: input.notes }, // a second attempt has a time of its own
      send: async () =>
        (await apiClient.post<ContraceptionEvent>(path`/contraception/methods/${methodId}/events`, input))
          .data,
      list: () => readEvents(methodId),
    }),
  );
