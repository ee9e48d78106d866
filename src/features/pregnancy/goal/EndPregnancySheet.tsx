import { PregnancyOutcome } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, Chip, roomyChip, SlideToConfirm, Text, useTheme } from '@/ui';
import { useEndPregnancySheet } from './useEndPregnancySheet';

interface EndPregnancySheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Records how her pregnancy ended. The same few words for every way: there is nothing to add to a loss. */
export function EndPregnancySheet({ visible, onClose }: EndPregnancySheetProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const sheet = useEndPregnancySheet({ onClose });
  const { selectedOutcome, setSelectedOutcome, isSubmitting } = sheet;

  return (
    <BottomSheet visible={visible} onClose={onClose}>
      <View style={{ gap: spacing.lg }}>
        <View style={{ gap: spacing.sm }}>
          <Text variant="heading" accessibilityRole="header" style={styles.centred}>
            {t('pregnancy.end.title')}
          </Text>
          <Text color="textSecondary" style={styles.centred}>
            {t('pregnancy.end.howEnded')}
          </Text>
        </View>
        <View style={[styles.outcomes, { gap: spacing.sm }]}>
          {OUTCOMES.map(({ outcome, label }) => (
            <Chip
              key={outcome}
              label={t(label)}
              selected={outcome === selectedOutcome}
              color={colors.error}
              disabled={isSubmitting}
              onPress={() => setSelectedOutcome(outcome)}
              style={roomyChip}
            />
          ))}
        </View>
        <SlideToConfirm
          label={t('pregnancy.end.slideToEnd')}
          variant="danger"
          disabled={!selectedOutcome}
          onConfirm={sheet.handleConfirm}
        />
        <Button title={t('common.cancel')} variant="plain" disabled={isSubmitting} onPress={onClose} />
      </View>
    </BottomSheet>
  );
}

const OUTCOMES = [
  { outcome: PregnancyOutcome.BIRTH, label: 'pregnancy.end.birth' },
  { outcome: PregnancyOutcome.LOSS, label: 'pregnancy.end.loss' },
  { outcome: PregnancyOutcome.TERMINATED, label: 'pregnancy.end.other' },
] as const;

const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  outcomes: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
});
