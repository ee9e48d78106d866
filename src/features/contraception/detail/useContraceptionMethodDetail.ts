/*
 * Gathers what the detail screen shows of one method: the record itself, its events and the
 * answers about the pill. The id from the route drives it all: it picks the method out of the full
 * list, selects the events and filters the answers.
 */
import {
  couldNotLoad,
  useContraceptionEvents,
  useContraceptionIntakes,
  useContraceptionMethods,
  useLogContraceptionEvent,
} from '@ambrel/api-client';
import {
  addToDay,
  DAILY_INTAKE_METHODS,
  EVENT_TRACKED_METHODS,
  VALID_EVENT_TYPES_BY_METHOD,
  type ContraceptionEventType,
} from '@ambrel/domain';
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { useToday } from '@/shell';
import { useRouteParams, useSave } from '@/ui';

const ADHERENCE_DAYS = 30;

export function useContraceptionMethodDetail() {
  const { t } = useI18nContext();
  const router = useRouter();
  const { id = '' } = useRouteParams<'id'>();
  const today = useToday();

  const { data: methods, isLoading, refetch } = useContraceptionMethods();
  const events = useContraceptionEvents({ methodId: id });
  // Both ends belong to the span, hence the 1: with 30 June as today the start is 29 days earlier,
  // 1 June, which makes 30 days.
  const intakes = useContraceptionIntakes({ startDate: addToDay(today, 1 - ADHERENCE_DAYS), endDate: today });
  const { mutateAsync: logEvent } = useLogContraceptionEvent();
  const { save, isSaving } = useSave();

  const method = methods?.find((candidate) => candidate.id === id);
  // The query asks by date only, so answers given under another method within these days have to
  // be dropped here.
  const answers = intakes.data?.filter(({ methodId }) => methodId === id) ?? [];
  const total = answers.length;
  const taken = answers.filter((answer) => answer.taken).length;

  // Days without an answer don't lower the rate: 2 taken of 3 answers gives 67, however many days
  // went unanswered. The check for 0 avoids dividing by zero, which would give NaN.
  return {
    method,
    isLoading,
    refetch,
    isEventTracked: method !== undefined && EVENT_TRACKED_METHODS.includes(method.type),
    isDailyIntake: method !== undefined && DAILY_INTAKE_METHODS.includes(method.type),
    validEventTypes: (method && VALID_EVENT_TYPES_BY_METHOD[method.type]) ?? [],
    events: events.data ?? [],
    eventsLoading: events.isLoading,
    eventsError: events.isError,
    isLoggingEvent: isSaving,
    /** Of the days that have an answer. */
    adherence: { taken, total, percent: total === 0 ? 0 : Math.round((taken / total) * 100) },
    adherenceLoading: intakes.isLoading,
    /** The answers could not be loaded. */
    retryAdherence: couldNotLoad(intakes) ? () => void intakes.refetch() : undefined,
    // The moment is read when she presses, not when the screen was drawn.
    handleLogEvent: (type: ContraceptionEventType) =>
      save(() => logEvent({ methodId: id, input: { type, occurredAt: new Date().toISOString() } }), {
        success: t('contraception.events.saved'),
      }),
    handleEdit: () => router.push({ pathname: '/(app)/contraception/edit', params: { id } }),
  };
}
