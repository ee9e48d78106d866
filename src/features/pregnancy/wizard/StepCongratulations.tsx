/*
 * Opens the wizard with a heading, a short list of changes and a button to go on. It holds no
 * state and asks for nothing; the parent decides through onContinue what comes next.
 */
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, IconBadge, Row, Stack, Text, useTheme, type ReaderFocus } from '@/ui';

interface StepCongratulationsProps {
  /**
   * Goes on the heading, so that a reader starts at the top of the step.
   */
  focus: ReaderFocus;
  onContinue: () => void;
}

/** Says what changes with a pregnancy. */
export function StepCongratulations({ focus, onContinue }: StepCongratulationsProps) {
  const { t } = useI18nContext();
  const { colors, typography } = useTheme().theme;
  return (
    <Stack gap="lg">
      <Stack gap="sm">
        <Text
          {...focus}
          variant="heading"
          accessibilityRole="header"
          align="center"
          style={{ fontSize: typography.sizes.xl + 4 }}>
          {t('pregnancy.wizard.congratulations')}
        </Text>
        <Text color="textSecondary" align="center">
          {t('pregnancy.wizard.whatChanges')}
        </Text>
      </Stack>
      {CHANGES.map(({ icon, text }) => (
        <Row key={text} gap="md">
          <IconBadge icon={icon} backgroundColor={`${colors.primary}1A`} />
          <Text color="textSecondary" style={styles.text}>
            {t(text)}
          </Text>
        </Row>
      ))}
      <Button title={t('pregnancy.wizard.continue')} onPress={onContinue} />
    </Stack>
  );
}

/**
 * The text key is also the React key, so no two may be alike. The const assertion keeps the
 * literal types, which would otherwise widen to string.
 */
const CHANGES = [
  { icon: 'pause', text: 'pregnancy.wizard.changesCyclePauses' },
  { icon: 'calendar-outline', text: 'pregnancy.wizard.changesNewCards' },
  { icon: 'document-text-outline', text: 'pregnancy.wizard.changesNewFields' },
] as const;

const styles = StyleSheet.create({
  text: { flex: 1 },
});
