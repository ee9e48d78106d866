import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Chip, roomyChip, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

/** Offered to those whose contraception is a daily pill. An answer can be changed, not taken back. */
export function ContraceptionIntakeSection() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const taken = useLogFormValue((form) => form.contraceptionIntake?.taken);
  const { setContraceptionTaken } = useLogFormFields();

  return (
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
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
