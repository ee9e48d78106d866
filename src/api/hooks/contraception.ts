import {
  formatDate,
  type ContraceptionEventType,
  type ContraceptionMethodType,
  type createContraceptionEventSchema,
  type createContraceptionMethodSchema,
  type recordIntakeSchema,
  type updateContraceptionMethodSchema,
} from '@ambrel/domain';
import { useMutation, useQuery, useQueryClient, type QueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type { z } from 'zod';

import { apiClient } from '../client';
import { path } from '../path';
import { read } from '../read';
import { CALENDAR_KEY, type DayRange } from './cycles';
import { DAILY_LOGS_KEY } from './dailyLogs';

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

/** A day of a daily pill. */
export interface ContraceptionIntake {
  methodId: string;
  date: string;
  /** Taken or missed. */
  taken: boolean;
  takenAt: string | null;
}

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

const CONTRACEPTION_KEY = ['contraception'] as const;
const METHODS_KEY = [...CONTRACEPTION_KEY, 'methods'] as const;
const INTAKE_KEY = [...CONTRACEPTION_KEY, 'intake'] as const;
const EVENTS_KEY = [...CONTRACEPTION_KEY, 'events'] as const;

export const useContraceptionMethods = () =>
  useQuery({
    queryKey: METHODS_KEY,
    queryFn: () => read<ContraceptionMethod[]>('/contraception/methods'),
  });

export const useActiveContraceptionMethod = () =>
  useQuery({
    queryKey: [...METHODS_KEY, 'active'],
    queryFn: () => read<ContraceptionMethod | null>('/contraception/methods/active'),
  });

const readIntakes = (range: DayRange) => read<ContraceptionIntake[]>('/contraception/intake', range);

export const useContraceptionIntakes = ({ startDate, endDate }: DayRange) =>
  useQuery({
    queryKey: [...INTAKE_KEY, startDate, endDate],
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
    queryKey: [...INTAKE_KEY, kind, date],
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
    queryKey: [...EVENTS_KEY, methodId, startDate, endDate],
    queryFn: () =>
      read<ContraceptionEvent[]>(path`/contraception/methods/${methodId}/events`, { startDate, endDate }),
    enabled: methodId !== '',
  });

export function useCreateContraceptionMethod() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (method: z.input<typeof createContraceptionMethodSchema>) =>
      (await apiClient.post<ContraceptionMethod>('/contraception/methods', method)).data,
    onSuccess: () => refreshMethods(cache),
  });
}

interface ContraceptionMethodChange {
  id: string;
  input: z.input<typeof updateContraceptionMethodSchema>;
}

export function useUpdateContraceptionMethod() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async ({ id, input }: ContraceptionMethodChange) =>
      (await apiClient.put<ContraceptionMethod>(path`/contraception/methods/${id}`, input)).data,
    onSuccess: () => refreshMethods(cache),
  });
}

export function useDeactivateContraceptionMethod() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (id: string) => void (await apiClient.delete(path`/contraception/methods/${id}`)),
    onSuccess: () => refreshMethods(cache),
  });
}

function refreshMethods(cache: QueryClient): void {
  void cache.invalidateQueries({ queryKey: CONTRACEPTION_KEY });
  // a method decides whether she bleeds and ovulates
  void cache.refetchQueries({ queryKey: ['predictions'] });
  void cache.invalidateQueries({ queryKey: CALENDAR_KEY });
}

export function useRecordIntake() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async (intake: z.input<typeof recordIntakeSchema>) =>
      (await apiClient.post<ContraceptionIntake>('/contraception/intake', intake)).data,
    onSuccess: () => {
      void cache.invalidateQueries({ queryKey: INTAKE_KEY });
      void cache.invalidateQueries({ queryKey: DAILY_LOGS_KEY }); // a day's log carries the pill too
      void cache.invalidateQueries({ queryKey: ['gamification'] }); // it is one of the day's quests
    },
  });
}

interface NewContraceptionEvent {
  methodId: string;
  input: z.input<typeof createContraceptionEventSchema>;
}

export function useLogContraceptionEvent() {
  const cache = useQueryClient();
  return useMutation({
    mutationFn: async ({ methodId, input }: NewContraceptionEvent) =>
      (await apiClient.post<ContraceptionEvent>(path`/contraception/methods/${methodId}/events`, input)).data,
    onSuccess: (_event, { methodId }) => {
      void cache.invalidateQueries({ queryKey: [...EVENTS_KEY, methodId] });
      void cache.invalidateQueries({ queryKey: METHODS_KEY });
    },
  });
}
