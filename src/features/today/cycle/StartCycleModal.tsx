/*
 * Lets her pick one of the offered days and, if she likes, how strong the bleeding is, then starts
 * a cycle from that day. The choices and the saving live in useStartCycleModal, and this component
 * only draws them and reports presses. The hook closes the sheet after a successful start, while
 * the cancel button and the sheet itself call onClose directly.
 */
import { BleedingIntensity } from '@ambrel/domain';
import { ScrollView, StyleSheet } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { BottomSheet, Button, Chip, Row, Stack, Text, useTheme } from '@/ui';
import { useStartCycleModal } from './useStartCycleModal';

interface StartCycleModalProps {
  visible: boolean;
  onClose: () => void;
}

/** Records that her period, and with it a new cycle, has begun in the last days. */
export function StartCycleModal({ visible, onClose }: StartCycleModalProps) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { colors, spacing } = useTheme().theme;
  const model = useStartCycleModal({ onClose });
  const { today, selectedDate, bleedingIntensity } = model;

  // Dates are strings that end in month and day, so slice(-5) turns 2024-03-09 into 03-09, while
  // today gets a word instead. Pressing the selected intensity again sets it back to null, which
  // makes the bleeding optional. A date has no such way back, since one is needed for the start.
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('today.startCycleTitle')}>
      <Stack gap="md">
        <Text>{t('today.selectDate')}</Text>
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={[styles.dates, { gap: spacing.sm }]}>
          {model.dateOptions.map((date) => (
            <Chip
              key={date}
              label={date === today ? t('today.today') : date.slice(-5)}
              selected={date === selectedDate}
              onPress={() => model.setSelectedDate(date)}
            />
          ))}
        </ScrollView>
        <Text>{t('log.bleeding')}</Text>
        <Row gap="sm" wrap>
          {INTENSITIES.map((intensity) => (
            <Chip
              key={intensity}
              label={te(`bleeding.${intensity}`)}
              color={colors.period}
              selected={intensity === bleedingIntensity}
              onPress={() => model.setBleedingIntensity(intensity === bleedingIntensity ? null : intensity)}
            />
          ))}
        </Row>
        <Button
          title={t('today.startCycle')}
          loading={model.isLoading}
          onPress={model.handleStart}
          style={{ marginTop: spacing.sm }}
        />
        <Button title={t('common.cancel')} variant="plain" onPress={onClose} />
      </Stack>
    </BottomSheet>
  );
}

/**
 * In the order of the chips. It is read only when the component renders, so it can stand below it.
 */
const INTENSITIES = [
  BleedingIntensity.SPOTTING,
  BleedingIntensity.LIGHT,
  BleedingIntensity.MEDIUM,
  BleedingIntensity.HEAVY,
];

const styles = StyleSheet.create({
  dates: { paddingVertical: 4 },
});
