import { useCreateLogOption, useDeleteLogOption, useLogOptions, type LogOption } from '@ambrel/api-client';
import { logOptionSlug, type LogOptionCategory } from '@ambrel/domain';
import { isAxiosError } from 'axios';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { haptics, useConfirm, useSave, useSnackbar } from '@/ui';

export function useManageOptionsSheet({ category }: { category: LogOptionCategory }) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const { show } = useSnackbar();
  const { data: options = [], isLoading, isError, refetch } = useLogOptions({ category });
  const { mutateAsync: create } = useCreateLogOption();
  const { mutateAsync: remove } = useDeleteLogOption();
  const creation = useSave();
  const removal = useSave();
  const [name, setName] = useState('');

  const trimmedName = name.trim();
  const canAdd = trimmedName !== '' && !creation.isSaving;

  const handleAdd = async () => {
    if (!canAdd) return;
    const slug = logOptionSlug(trimmedName);
    if (options.some((option) => option.slug === slug)) {
      haptics.error();
      show({ message: t('logOptions.duplicate'), type: 'error' });
      return;
    }
    const isAdded = await creation.save(() => create({ category, name: trimmedName }), {
      failure: t('common.error'),
      explain: (failure) => (isDuplicate(failure) ? t('logOptions.duplicate') : undefined),
    });
    if (isAdded) setName('');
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
          onPress: () => void removal.save(() => remove(id), { failure: t('common.error') }),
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
    isCreating: creation.isSaving,
    isDeleting: removal.isSaving,
    handleAdd,
    handleDelete,
  };
}

const isDuplicate = (failure: unknown) => isAxiosError(failure) && failure.response?.status === 409;
