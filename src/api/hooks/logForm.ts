import { LogFieldName, LogOptionCategory } from '@ambrel/domain';
import { queryOptions, useQuery } from '@tanstack/react-query';

import { useChange } from '../changes';
import { apiClient } from '../client';
import { inTurn } from '../inTurn';
import { path } from '../path';
import { StaleTimes } from '../queryCache';
import { LOG_FIELDS_KEY, LOG_OPTIONS_KEY } from '../queryKeys';
import { read } from '../read';
import { anyOf, flag, list, needed, number, oneOf, or, record, text } from '../records';

/** One field of the log form, as she has set it up. */
export interface LogFieldConfig {
  field: LogFieldName;
  visible: boolean;
  sortOrder: number;
}

/** A choice that the log form offers. */
export interface LogOption {
  id: string;
  category: LogOptionCategory;
  /** What the day's log stores. */
  slug: string;
  /** The label of an option that she added. The built-in ones are labelled by their slug's translation. */
  name: string;
  icon: string | null;
  isDefault: boolean;
  sortOrder: number;
}

const asField = record<LogFieldConfig>({
  field: needed(anyOf(LogFieldName)),
  visible: flag,
  sortOrder: or(number, 0),
});

const asOption = record<LogOption>({
  id: needed(text),
  category: needed(anyOf(LogOptionCategory)),
  slug: needed(text),
  name: or(text, ''),
  icon: text,
  isDefault: flag,
  sortOrder: or(number, 0),
});

const readLogFields = () => read('/log-fields', list(asField));

/** Those that this version can show. The others stay in the cache: a save sends the whole list. */
const knownFields = (fields: LogFieldConfig[]) => fields.filter(({ field }) => isKnownField(field) !== null);
const isKnownField = oneOf(LogFieldName);

export const logFieldsQuery = queryOptions({
  queryKey: LOG_FIELDS_KEY,
  queryFn: readLogFields,
  select: knownFields,
  staleTime: StaleTimes.STATIC,
});

/** The options of one category, or of all. */
export const logOptionsQuery = (category?: LogOptionCategory) =>
  queryOptions({
    queryKey: category ? [...LOG_OPTIONS_KEY, category] : LOG_OPTIONS_KEY,
    queryFn: () => read('/log-options', list(asOption), { category }),
    staleTime: StaleTimes.STATIC,
  });

export const useLogFields = () => useQuery(logFieldsQuery);

export const useLogOptions = ({ category }: { category?: LogOptionCategory } = {}) =>
  useQuery(logOptionsQuery(category));

/**
 * Shows fields or hides them. The service takes the whole list: the newest one with her changes, one at a time, so that what
 * she has hidden on another device, or a moment ago, stays hidden.
 */
export const useUpdateLogFields = () =>
  useChange(
    'logFields',
    (take: () => Pick<LogFieldConfig, 'field' | 'visible'>[]) =>
      inTurn('log fields', async (before?: LogFieldConfig[]) => {
        const newest = before ?? (await readLogFields());
        const chosen = new Map(take().map(({ field, visible }) => [field, visible]));
        const fields = newest.map(({ field, visible, sortOrder }) => ({
          field,
          visible: chosen.get(field) ?? visible,
          sortOrder,
        }));
        await apiClient.put('/log-fields', fields);
        return fields;
      }),
    { write: (cache, fields) => cache.setQueryData(logFieldsQuery.queryKey, fields) },
  );

export const useCreateLogOption = () =>
  useChange(
    'logOptions',
    async (body: { category: LogOptionCategory; name: string }) =>
      (await apiClient.post<LogOption>('/log-options', body)).data,
  );

export const useDeleteLogOption = () =>
  useChange('logOptions', async (id: string) => void (await apiClient.delete(path`/log-options/${id}`)));
