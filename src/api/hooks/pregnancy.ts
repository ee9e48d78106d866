/*
 * Reads and changes a pregnancy and what belongs to it: week info, checklist, weight corridor and
 * bump photos. Queries pass the answers through record readers, and null stands for no pregnancy.
 * Starting, changing, ending and deleting go through `doOnce`, with a look at the stored pregnancy
 * to tell whether the step has already happened. Photo and checklist changes also edit the cached
 * lists directly, so the screen needn't wait for the next read.
 */
import {
  UserGoal,
  type createPregnancySchema,
  type endPregnancySchema,
  type updatePregnancySchema,
} from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';
import type { z } from 'zod';

import type { LocalFile } from '@/platform/localFile';
import { useChange } from '../changes';
import { apiClient } from '../client';
import { createOnce, doOnce } from '../once';
import { path } from '../path';
import { BUMP_PHOTOS_KEY, CHECKLIST_KEY, PREGNANCY_KEY, WEIGHT_CORRIDOR_KEY } from '../queryKeys';
import { read } from '../read';
import { day, flag, instant, list, needed, number, oneOf, or, record, text } from '../records';
import { upload } from '../upload';
import { patchUser } from './account';

export interface Pregnancy {
  /** A calendar day or a date-time; the first ten characters are the day. */
  dueDate: string;
}

const asPregnancy = record<Pregnancy>({ dueDate: needed(day) });

export interface PregnancyWeekInfo {
  /** From 1 to 42. 0 when she has no pregnancy. */
  currentWeek: number;
  trimester: 1 | 2 | 3;
  /** Negative once the day has passed. */
  daysUntilDue: number;
  dueDate: string;
}

const asWeekInfo = record<PregnancyWeekInfo>({
  currentWeek: needed(number),
  trimester: needed(oneOf([1, 2, 3])),
  daysUntilDue: needed(number),
  dueDate: needed(day),
});

export interface ChecklistItemStatus {
  /** Of an entry of `PREGNANCY_CHECKLIST_ITEMS`. */
  id: string;
  label: string;
  completed: boolean;
  /**
   * Null while the task is open.
   */
  completedAt: string | null;
}

export interface PregnancyChecklist {
  week: number;
  items: ChecklistItemStatus[];
  completedCount: number;
  totalCount: number;
}

/**
 * An entry can't do without its id, by which ticks find it; the other fields have a fallback.
 */
const asChecklist = record<PregnancyChecklist>({
  week: or(number, 0),
  items: list(
    record<ChecklistItemStatus>({
      id: needed(text),
      label: or(text, ''),
      completed: flag,
      completedAt: instant,
    }),
  ),
  completedCount: or(number, 0),
  totalCount: or(number, 0),
});

export interface WeightCorridor {
  /** The kilograms gained so far. */
  currentWeight: number | null;
  /** The recommended gain by now, in kilograms. */
  corridorMin: number;
  corridorMax: number;
  status: 'on_track' | 'above' | 'below';
  /** In kilograms. */
  weeklyGainTarget: number;
  bmi: number | null;
}

/**
 * A status that is missing or unknown reads as `on_track`, and a corridor from 0 to 0 can mean
 * that there is none yet.
 */
const asCorridor = record<WeightCorridor>({
  currentWeight: number,
  corridorMin: or(number, 0), // the service may know none yet
  corridorMax: or(number, 0),
  status: or(oneOf(['on_track', 'above', 'below']), 'on_track'),
  weeklyGainTarget: or(number, 0),
  bmi: number,
});

export interface BumpPhoto {
  id: string;
  week: number;
  /** Valid for an hour. */
  imageUrl: string;
  createdAt: string;
}

const asBumpPhoto = record<BumpPhoto>({
  id: needed(text),
  week: needed(number),
  imageUrl: or(text, ''),
  createdAt: or(instant, ''),
});

/**
 * Shared by the hook and the tick preview, so both work on the same cache entry with the same
 * type.
 */
const checklistQuery = queryOptions({
  queryKey: CHECKLIST_KEY,
  queryFn: () => read('/pregnancy/checklist', needed(asChecklist)),
});

export const useCurrentPregnancy = () =>
  useQuery({
    queryKey: [...PREGNANCY_KEY, 'current'],
    queryFn: readPregnancy,
  });

/**
 * Asks the service each time. `isDueOn` and `isOver` rely on that, since the cache may still hold
 * the state before the change.
 */
const readPregnancy = () => read('/pregnancy', asPregnancy);

export const usePregnancyWeekInfo = () =>
  useQuery({
    queryKey: [...PREGNANCY_KEY, 'week-info'],
    // Not wrapped in `needed`: having no pregnancy is a normal answer here and arrives as null.
    queryFn: () => read('/pregnancy/week-info', asWeekInfo),
  });

export const usePregnancyChecklist = () => useQuery(checklistQuery);

export const useWeightCorridor = () =>
  useQuery({
    queryKey: WEIGHT_CORRIDOR_KEY,
    queryFn: () => read('/pregnancy/weight-corridor', asCorridor),
  });

/** The oldest first. */
export const useBumpPhotos = () =>
  useQuery({
    queryKey: BUMP_PHOTOS_KEY,
    queryFn: readBumpPhotos,
    staleTime: 50 * 60_000, // shorter than the life of the links in it
  });

const readBumpPhotos = () => read('/pregnancy/bump-photos', list(asBumpPhoto));

export const useCreatePregnancy = () =>
  useChange('pregnancy', (start: z.input<typeof createPregnancySchema>) =>
    doOnce({ send: () => apiClient.post('/pregnancy', start), hasHappened: () => isDueOn(start.dueDate) }),
  );

/**
 * The due date is the only field that is looked up. A change without one is never taken as having
 * happened.
 */
export const useUpdatePregnancy = () =>
  useChange('pregnancy', (change: z.input<typeof updatePregnancySchema>) =>
    doOnce({ send: () => apiClient.patch('/pregnancy', change), hasHappened: () => isDueOn(change.dueDate) }),
  );

/**
 * The stored date may carry a time, so only its first ten characters are compared:
 * `YYYY-MM-DDT00:00:00Z` matches `YYYY-MM-DD`. Without a day it is false and nothing is requested;
 * without a pregnancy it is false too.
 */
const isDueOn = async (day?: string) =>
  day !== undefined && (await readPregnancy())?.dueDate.slice(0, 10) === day;

/**
 * Writes no goal into the cache, because the next one depends on the outcome: tracking after a
 * loss, postpartum after a birth.
 */
export const useEndPregnancy = () =>
  useChange('pregnancy', (end: z.input<typeof endPregnancySchema>) =>
    doOnce({ send: () => apiClient.post('/pregnancy/end', end), hasHappened: isOver }),
  );

/**
 * True as well when there was no pregnancy to begin with, so ending or deleting twice comes to the
 * same.
 */
const isOver = async () => (await readPregnancy()) === null;

/** Removes the record and all that belongs to it. Her cycles go on where they were. */
export const useDeletePregnancy = () =>
  useChange('pregnancy', () => doOnce({ send: () => apiClient.delete('/pregnancy'), hasHappened: isOver }), {
    // The service sets this goal itself on deletion; the cached user follows at once.
    write: (cache) => patchUser(cache, { goal: UserGoal.TRACKING }),
  });

export const useUploadBumpPhoto = () =>
  useChange(
    'bumpPhotos',
    ({ file, week }: { file: LocalFile; week: number }) =>
      createOnce({
        what: { week, uri: file.uri },
        send: () =>
          upload<BumpPhoto>({ url: '/pregnancy/bump-photos/upload', fields: { file, week: String(week) } }),
        list: readBumpPhotos,
      }),
    {
      // The answer goes through the same reader as the list and is added last, which keeps the
      // oldest first. If the list was never loaded, the updater returns undefined and react-query
      // leaves the cache alone.
      write: (cache, photo) =>
        cache.setQueryData<BumpPhoto[]>(
          BUMP_PHOTOS_KEY,
          (photos) => photos && [...photos, ...list(asBumpPhoto)([photo])],
        ),
    },
  );

export const useDeleteBumpPhoto = () =>
  useChange(
    'bumpPhotos',
    async (id: string) => void (await apiClient.delete(path`/pregnancy/bump-photos/${id}`)),
    {
      // Uses the id that was passed in, as the answer to a deletion is dropped.
      write: (cache, _answer, id) =>
        cache.setQueryData<BumpPhoto[]>(BUMP_PHOTOS_KEY, (photos) =>
          photos?.filter((photo) => photo.id !== id),
        ),
    },
  );

export const useCompleteChecklistItem = () => useTickItem(true);
export const useUncompleteChecklistItem = () => useTickItem(false);

/** The box changes at once, and back again when the request fails. */
const useTickItem = (completed: boolean) =>
  useChange(
    'checklist',
    async (id: string) => {
      const url = path`/pregnancy/checklist/${id}`;
      // One address serves both directions: POST sets the tick, DELETE removes it.
      await (completed ? apiClient.post(url) : apiClient.delete(url));
    },
    {
      // `isWanted` is true to show the change and false to take it back. When unticking,
      // `completed` is false: true === false clears the box, and on failure false === false ticks
      // it again.
      preview: (cache, id, isWanted) =>
        cache.setQueryData(checklistQuery.queryKey, (list) => list && tick(list, id, isWanted === completed)),
    },
  );

function tick(checklist: PregnancyChecklist, id: string, completed: boolean): PregnancyChecklist {
  // A task already in the wanted state gives back the same object, so a second tap can't count it
  // twice: 3 becomes 4, then stays 4.
  const isAlready = checklist.items.some((item) => item.id === id && item.completed === completed);
  if (isAlready) return checklist;
  // Builds new objects instead of altering the cached ones, so that react-query sees a change. The
  // count stops at 0, and `completedAt` is the device's own time until the service is read again.
  return {
    ...checklist,
    completedCount: Math.max(checklist.completedCount + (completed ? 1 : -1), 0),
    items: checklist.items.map((item) =>
      item.id === id
        ? { ...item, completed, completedAt: completed ? new Date().toISOString() : null }
        : item,
    ),
  };
}
