import { useCreateLogOption, useDeleteLogOption, useLogOptions, type LogOption } from '@ambrel/api-client';
import { logOptionSlug, type LogOptionCategory, type TextKey } from '@ambrel/domain';
import { isAxiosError } from 'axios';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { haptics, useConfirm, useSnackbar } from '@/ui';

export function useManageOptionsSheet({ category }: { category: LogOptionCategory }) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const { show } = useSnackbar();
  const { data: options = [], isLoading, isError, refetch } = useLogOptions({ category });
  const create = useCreateLogOption();
  const remove = useDeleteLogOption();
  const [name, setName] = useState('');

  const trimmedName = name.trim();
  const canAdd = trimmedName !== '' && !create.isPending;

  const refuse = (key: TextKey) => {
    haptics.error();
    show({ message: t(key), type: 'error' });
  };

  const handleAdd = () => {
    if (!canAdd) return;
    const slug = logOptionSlug(trimmedName);
    if (options.some((option) => option.slug === slug)) return refuse('logOptions.duplicate');
    create.mutate(
      { category, name: trimmedName },
      {
        onSuccess: () => {
          haptics.success();
          setName('');
        },
        onError: (failure) => refuse(isDuplicate(failure) ? 'logOptions.duplicate' : 'common.error'),
      },
    );
  };

  const handleDelete = ({ id, name: optionName }: LogOption) =>
    confirm({
      title: t('logOptions.deleteConfirm'),
      message: optionName,
      icon: 'trash-outline',
      actions: [
        {
          label: t('common.delete'),
          variant: 'danger',
          onPress: () =>
            remove.mutate(id, { onSuccess: haptics.success, onError: () => refuse('common.error') }),
        },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });

  return {
    isLoading,
    isError,
    refetch,
    customOptions: options.filter(({ isDefault }) => !isDefault),
    name,
    setName,
    canAdd,
    isCreating: create.isPending,
    isDeleting: remove.isPending,
    handleAdd,
    handleDelete,
  };
}

const isDuplicate = (failure: unknown) => isAxiosError(failure) && failure.response?.status === 409;
