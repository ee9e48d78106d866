import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, IconBadge, Text, useTheme } from '@/ui';

/** Says what changes with a pregnancy. */
export function StepCongratulations({ onContinue }: { onContinue: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing, typography } = useTheme().theme;
  return (
    <View style={{ gap: spacing.lg }}>
      <View style={{ gap: spacing.sm }}>
        <Text
          variant="heading"
          accessibilityRole="header"
          style={[styles.centred, { fontSize: typography.sizes.xl + 4 }]}>
          {t('pregnancy.wizard.congratulations')}
        </Text>
        <Text color="textSecondary" style={styles.centred}>
          {t('pregnancy.wizard.whatChanges')}
        </Text>
      </View>
      {CHANGES.map(({ icon, text }) => (
        <View key={text} style={[styles.row, { gap: spacing.md }]}>
          <IconBadge icon={icon} backgroundColor={`${colors.primary}1A`} />
          <Text color="textSecondary" style={styles.text}>
            {t(text)}
          </Text>
        </View>
      ))}
      <Button title={t('pregnancy.wizard.continue')} onPress={onContinue} />
    </View>
  );
}

const CHANGES = [
  { icon: 'pause', text: 'pregnancy.wizard.changesCyclePauses' },
  { icon: 'calendar-outline', text: 'pregnancy.wizard.changesNewCards' },
  { icon: 'document-text-outline', text: 'pregnancy.wizard.changesNewFields' },
] as const;

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  text: { flex: 1 },
});
