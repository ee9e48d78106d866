import { useI18nContext } from '@/i18n';
import { Button } from '@/ui';

interface LogButtonProps {
  /** She has written something down for today already. */
  isLogged: boolean;
  onPress: () => void;
}

export function LogButton({ isLogged, onPress }: LogButtonProps) {
  const { t } = useI18nContext();
  return (
    <Button
      title={t(isLogged ? 'today.editLog' : 'today.logToday')}
      accessibilityLabel={t('a11y.logTodayHealth')}
      onPress={onPress}
    />
  );
}
