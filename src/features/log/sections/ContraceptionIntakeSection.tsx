import { useActiveContraceptionMethod } from '@ambrel/api-client';
import { DAILY_INTAKE_METHODS, LogFieldName } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Chip, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { LogSectionCard } from '../LogSectionCard';
import { roomyChip } from './ChoiceChips';

/** For those whose contraception is a daily pill. An answer can be changed, not taken back. */
export function ContraceptionIntakeSection() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { data: method } = useActiveContraceptionMethod();
  const taken = useLogFormValue((form) => form.contraceptionTaken);
  const { setContraceptionTaken } = useLogFormFields();
  if (!method || !DAILY_INTAKE_METHODS.includes(method.type)) return null;

  return (
    <LogSectionCard field={LogFieldName.CONTRACEPTION_INTAKE} title={t('log.pillIntake')}>
      <View style={[styles.row, { gap: spacing.sm }]}>
        <Chip
          label={t('contraception.taken')}
          color={colors.success}
          selected={taken === true}
          onPress={() => setContraceptionTaken(true)}
          style={roomyChip}
        />
        <Chip
          label={t('contraception.missed')}
          color={colors.error}
          selected={taken === false}
          onPress={() => setContraceptionTaken(false)}
          style={roomyChip}
        />
      </View>
    </LogSectionCard>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
