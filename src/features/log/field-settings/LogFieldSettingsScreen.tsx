/*
 * Renders a switch for each field that the hook returns and passes a flip straight back to it. The
 * screen keeps no state of its own: the switch shows the hook's value, so a choice that the hook
 * drops flips back by itself.
 */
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
import { nameOf } from '../logFields';
import { useLogFieldSettings } from './useLogFieldSettings';

export function LogFieldSettingsScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  // The fields are an empty array until data arrives, so the list can be mapped while the
  // skeletons or the retry row are shown.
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
            title={field === LogFieldName.TEST_PHOTO ? t('log.testPhotos') : nameOf(field, t)}
            value={visible}
            onValueChange={(isOn) => setVisible(field, isOn)}
          />
        ))}
      </ListGroup>
    </ScreenContainer>
  );
}
