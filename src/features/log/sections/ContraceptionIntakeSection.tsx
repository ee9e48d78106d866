import { useI18nContext } from '@/i18n';
import { Chip, roomyChip, Row, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

/** Offered to those whose contraception is a daily pill. An answer can be changed, not taken back. */
export function ContraceptionIntakeSection() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const taken = useLogFormValue((form) => form.contraceptionIntake?.taken);
  const { setContraceptionTaken } = useLogFormFields();

  return (
    <Row gap="sm" wrap>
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
    </Row>
  );
}
