/*
 * Combines the stored field list with the switches still being saved, so the screen shows a tap at
 * once. Fields that don't suit the role are left out of the view, not out of what is stored.
 */
import { useLogFields, useUpdateLogFields, type LogFieldConfig } from '@ambrel/api-client';
import type { LogFieldName } from '@ambrel/domain';

import { useRole } from '@/session';
import { useSaveSwitches } from '@/ui';
import { suitsRole } from '../fieldVisibility';

/** Which fields her log offers. */
export function useLogFieldSettings() {
  const role = useRole();
  const { data: fields = [], isLoading, isError, refetch } = useLogFields();
  const { underWay, save } = useSaveSwitches('log fields', useUpdateLogFields().mutateAsync);

  // The latest unsaved choice wins: after NOTES off and then on, findLast picks on. Without one,
  // spreading undefined leaves the config as stored.
  const withChoice = (config: LogFieldConfig) => ({
    ...config,
    ...underWay.findLast(({ field }) => field === config.field),
  });
  // The filter makes a new array first, so the sort does not reorder the cached list.
  return {
    fields: fields
      .filter(({ field }) => suitsRole(field, role))
      .sort((a, b) => a.sortOrder - b.sortOrder)
      .map(withChoice),
    // Hands over one field and its new value, not the filtered list, which lacks the fields of
    // other roles.
    setVisible: (field: LogFieldName, visible: boolean) => save({ field, visible }),
    isLoading,
    isError: isError && fields.length === 0,
    refetch,
  };
}
