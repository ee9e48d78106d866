import { BleedingIntensity, LogFieldName } from '@ambrel/domain';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Chip, Text, Toggle, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { LogSectionCard } from '../LogSectionCard';

export function BleedingSection() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { colors, spacing } = useTheme().theme;
  const chosen = useLogFormValue((form) => form.bleedingIntensity);
  const { toggleBleeding } = useLogFormFields();

  return (
    <LogSectionCard field={LogFieldName.BLEEDING} title={t('log.bleeding')}>
      <View style={[styles.choices, { gap: spacing.sm }]}>
        {Object.values(BleedingIntensity).map((intensity) => (
          <Chip
            key={intensity}
            label={te(`bleeding.${intensity}`)}
            selected={intensity === chosen}
            color={colors.period}
            onPress={() => toggleBleeding(intensity)}
          />
        ))}
      </View>
      {chosen ? <PeriodStartRow /> : <NoPeriodButton />}
    </LogSectionCard>
  );
}

function PeriodStartRow() {
  const { t } = useI18nContext();
  const isPeriodStart = useLogFormValue((form) => form.isPeriodStart);
  const { setIsPeriodStart } = useLogFormFields();
  const question = t('log.isPeriodStart');
  return (
    <View style={styles.row}>
      <Text style={styles.question}>{question}</Text>
      <Toggle
        accessibilityLabel={question}
        value={isPeriodStart === true}
        onValueChange={(isOn) => setIsPeriodStart(isOn || null)} // off is no answer, not a "no"
      />
    </View>
  );
}

function NoPeriodButton() {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const isConfirmed = useLogFormValue((form) => form.noBleedingConfirmed);
  const { setNoBleedingConfirmed } = useLogFormFields();
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={isConfirmed}
      onPress={() => setNoBleedingConfirmed(!isConfirmed)}
      style={[
        styles.noPeriod,
        { gap: spacing.sm, borderRadius: borderRadius.md, borderColor: colors.border },
        isConfirmed && { backgroundColor: `${colors.period}18`, borderColor: colors.period },
      ]}>
      <Ionicons
        name={isConfirmed ? 'checkmark-circle' : 'close-circle-outline'}
        size={20}
        color={isConfirmed ? colors.period : colors.textSecondary}
      />
      <Text color={isConfirmed ? 'text' : 'textSecondary'}>{t('log.noPeriodToday')}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap' },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12 },
  question: { flex: 1 },
  noPeriod: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
});
