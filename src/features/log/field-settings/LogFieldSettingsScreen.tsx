import { LogFieldName } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import {
  ErrorRetry,
  ListGroup,
  ScreenContainer,
  ScreenHeader,
  Skeleton,
  SwitchRow,
  Text,
  useTheme,
} from '@/ui';
import { LOG_FIELDS } from '../logFields';
import { useLogFieldSettings } from './useLogFieldSettings';

export function LogFieldSettingsScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { fields, setVisible, isLoading, isError, refetch } = useLogFieldSettings();

  return (
    <ScreenContainer header={<ScreenHeader title={t('log.title')} />} style={{ gap: spacing.md }}>
      <Text color="textSecondary">{t('log.fieldSettingsDescription')}</Text>
      {isLoading && Array.from({ length: 8 }, (_none, i) => <Skeleton key={i} height={52} />)}
      {isError && <ErrorRetry onRetry={refetch} />}
      <ListGroup>
        {fields.map(({ field, visible }) => (
          <SwitchRow
            key={field}
            icon={visible ? 'eye' : 'eye-off'}
            title={t(field === LogFieldName.TEST_PHOTO ? 'log.testPhotos' : LOG_FIELDS[field].label)}
            value={visible}
            onValueChange={(isOn) => setVisible(field, isOn)}
          />
        ))}
      </ListGroup>
    </ScreenContainer>
  );
}
