/*
 * Puts the full checklist under a translated title; loading, failure and ticking are handled
 * inside `ChecklistFull`.
 */
import { useI18nContext } from '@/i18n';
import { ScreenContainer, ScreenHeader } from '@/ui';
import { ChecklistFull } from './ChecklistFull';

export function PregnancyChecklistScreen() {
  const { t } = useI18nContext();
  return (
    <ScreenContainer header={<ScreenHeader title={t('checklistFull.title')} />}>
      <ChecklistFull />
    </ScreenContainer>
  );
}
