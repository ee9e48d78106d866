import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';
import { useStore } from 'zustand';

import { useI18nContext } from '@/i18n';
import { useConfirm } from '@/ui';
import { isUnsaved, type LogFormStore } from './form/logFormStore';

interface UnsavedGuardProps {
  store: LogFormStore;
  isEnabled: boolean;
  onDiscard: () => void;
}

/**
 * Asks before she leaves changes behind: by the arrow, the phone's back button or its gesture. A component that shows
 * nothing, so that the first letter she types doesn't render the whole form again.
 */
export function UnsavedGuard({ store, isEnabled, onDiscard }: UnsavedGuardProps) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const navigation = useNavigation();
  const hasChanges = useStore(store, isUnsaved);

  usePreventRemove(isEnabled && hasChanges, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (!isUnsaved(store.getState())) return leave(); // saved a moment ago
    const discard = () => {
      onDiscard();
      leave();
    };
    confirm({
      icon: 'alert-circle-outline',
      title: t('log.unsavedTitle'),
      message: t('log.unsavedMessage'),
      actions: [
        { label: t('log.discardChanges'), variant: 'danger', onPress: discard },
        { label: t('common.cancel'), variant: 'ghost' },
      ],
    });
  });
  return null;
}
