/*
 * Puts the questionnaire under a translated header; the questionnaire keeps its own state, so
 * nothing is passed in.
 */
import { useI18nContext } from '@/i18n';
import { ScreenContainer, ScreenHeader } from '@/ui';
import { MoodCheckQuestionnaire } from './MoodCheckQuestionnaire';

export function MoodCheckScreen() {
  const { t } = useI18nContext();
  return (
    <ScreenContainer header={<ScreenHeader title={t('moodCheck.title')} />}>
      <MoodCheckQuestionnaire />
    </ScreenContainer>
  );
}
