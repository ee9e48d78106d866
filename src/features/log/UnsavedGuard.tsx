import { useNavigation } from 'expo-router';
import { usePreventRemove } from 'expo-router/react-navigation';

import { useI18nContext } from '@/i18n';
import { useConfirm } from '@/ui';
import { useLogFormStore } from './form/LogFormContext';
import { isUnsaved } from './form/logFormStore';

/**
 * Asks before she leaves changes behind: by the arrow, the phone's back button or its gesture. It stands guard from the
 * start, changes or none: to set it up draws every open screen again, and the first letter she types must not wait for that.
 */
export function UnsavedGuard({ isEnabled }: { isEnabled: boolean }) {
  const { t } = useI18nContext();
  const confirm = useConfirm();
  const navigation = useNavigation();
  const store = useLogFormStore();

  usePreventRemove(isEnabled, ({ data }) => {
    const leave = () => navigation.dispatch(data.action);
    if (!isUnsaved(store.getState())) return leave();
    const discard = () => {
      store.discard();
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
