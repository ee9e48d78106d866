/*
 * Puts the mood check history under a translated header; it passes no props, so the history finds
 * its own data.
 */
import { useI18nContext } from '@/i18n';
import { ScreenContainer, ScreenHeader } from '@/ui';
import { MoodCheckHistory } from './MoodCheckHistory';

export function MoodCheckHistoryScreen() {
  const { t } = useI18nContext();
  return (
    <ScreenContainer header={<ScreenHeader title={t('moodCheck.historyTitle')} />}>
      <MoodCheckHistory />
    </ScreenContainer>
  );
}
