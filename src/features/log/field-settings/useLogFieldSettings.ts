import { logFieldsQuery, useLogFields, useUpdateLogFields, type LogFieldConfig } from '@ambrel/api-client';
import type { LogFieldName } from '@ambrel/domain';
import { useQueryClient } from '@tanstack/react-query';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { useSnackbar } from '@/ui';
import { suitsRole } from '../fieldVisibility';

/** Which fields her log offers. A switch counts at once, and goes back when it could not be saved. */
export function useLogFieldSettings() {
  const { t } = useI18nContext();
  const { show } = useSnackbar();
  const cache = useQueryClient();
  const role = useRole();
  const { data: fields = [], isLoading, isError, refetch } = useLogFields();
  const { mutateAsync: update } = useUpdateLogFields();

  const flip = (field: LogFieldName) =>
    cache.setQueryData(logFieldsQuery.queryKey, (now = []) => withFlipped(now, field)) ?? [];

  const toggle = async (field: LogFieldName) => {
    await cache.cancelQueries(logFieldsQuery); // a response under way would undo this switch
    try {
      await update([...flip(field)].sort(byOrder));
    } catch {
      flip(field);
      show({ message: t('error.somethingWentWrong'), type: 'error' });
    }
  };

  const shown = fields.filter(({ field }) => suitsRole(field, role)).sort(byOrder);
  return { fields: shown, toggle, isLoading, isError: isError && fields.length === 0, refetch };
}

const byOrder = (a: LogFieldConfig, b: LogFieldConfig) => a.sortOrder - b.sortOrder;

const withFlipped = (fields: LogFieldConfig[], flipped: LogFieldName) =>
  fields.map((config) => (config.field === flipped ? { ...config, visible: !config.visible } : config));
