/*
 * Puts two dialogs before a deletion: the danger button of the first opens the second, and only
 * that of the second runs `onConfirm`. Cancelling either one ends it there.
 */
import { useI18nContext } from '@/i18n';
import { useConfirm, useTheme } from '@/ui';

interface Deletion {
  /**
   * Title and message of the first question, whose button has the general label for deleting.
   */
  title: string;
  message: string;
  /** The second question. */
  sureTitle: string;
  sureMessage: string;
  /** Names the act. */
  sureLabel: string;
  onConfirm: () => unknown;
}

/** Asks two times before something is deleted for good. */
export function useConfirmTwice() {
  const { t } = useI18nContext();
  const iconColor = useTheme().theme.colors.error;
  const confirm = useConfirm();
  // Shared by both dialogs. `as const` keeps 'ghost' a literal type instead of widening it to
  // string.
  const cancel = { label: t('common.cancel'), variant: 'ghost' } as const;

  return ({ title, message, sureTitle, sureMessage, sureLabel, onConfirm }: Deletion) => {
    // Only defined here; it runs when the first dialog's delete button is pressed.
    const askAgain = () =>
      confirm({
        icon: 'warning-outline',
        iconColor,
        title: sureTitle,
        message: sureMessage,
        actions: [{ label: sureLabel, variant: 'danger', onPress: onConfirm }, cancel],
      });
    confirm({
      icon: 'trash-outline',
      iconColor,
      title,
      message,
      actions: [{ label: t('common.delete'), variant: 'danger', onPress: askAgain }, cancel],
    });
  };
}
