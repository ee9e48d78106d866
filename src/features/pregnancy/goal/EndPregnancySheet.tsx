import { PregnancyOutcome } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, Chip, roomyChip, Row, SlideToConfirm, Stack, Text, useTheme } from '@/ui';
import { useEndPregnancySheet } from './useEndPregnancySheet';

interface EndPregnancySheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Records how her pregnancy ended. The same few words for every way: there is nothing to add to a loss. */
export function EndPregnancySheet({ visible, onClose }: EndPregnancySheetProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const sheet = useEndPregnancySheet({ onClose });
  const { selectedOutcome, setSelectedOutcome, isSubmitting } = sheet;

  return (
    <BottomSheet visible={visible} onClose={onClose}>
      <Stack gap="lg">
        <Stack gap="sm">
          <Text variant="heading" accessibilityRole="header" align="center">
            {t('pregnancy.end.title')}
          </Text>
          <Text color="textSecondary" align="center">
            {t('pregnancy.end.howEnded')}
          </Text>
        </Stack>
        <Row gap="sm" justify="center" wrap>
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
        </Row>
        <SlideToConfirm
          label={t('pregnancy.end.slideToEnd')}
          question={t('pregnancy.end.title')}
          variant="danger"
          disabled={!selectedOutcome}
          onConfirm={sheet.handleConfirm}
        />
        <Button title={t('common.cancel')} variant="plain" disabled={isSubmitting} onPress={onClose} />
      </Stack>
    </BottomSheet>
  );
}

const OUTCOMES = [
  { outcome: PregnancyOutcome.BIRTH, label: 'pregnancy.end.birth' },
  { outcome: PregnancyOutcome.LOSS, label: 'pregnancy.end.loss' },
  { outcome: PregnancyOutcome.TERMINATED, label: 'pregnancy.end.other' },
] as const;
