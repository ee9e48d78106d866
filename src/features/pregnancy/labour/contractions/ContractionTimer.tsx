import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { KeepAwake } from '@/platform/KeepAwake';
import {
  Button,
  ErrorRetry,
  Glyph,
  readableOn,
  Row,
  Skeleton,
  Stack,
  Text,
  useAnnouncement,
  useReaderStops,
  useTheme,
  type ReaderFocus,
} from '@/ui';
import { useSecond } from '../useSecond';
import { ContractionHistory } from './ContractionHistory';
import { formatDuration, formatInterval } from './durations';
import { useContractionTimer } from './useContractionTimer';

/** Times her contractions, and says when it is time to go. */
export function ContractionTimer() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const timer = useContractionTimer();
  const reader = useReaderStops();

  if (timer.isLoading)
    return (
      <Stack gap="lg">
        <Skeleton height={80} />
        <Skeleton height={20} width={200} />
        <Skeleton height={48} />
      </Stack>
    );
  if (timer.hasFailed) return <ErrorRetry onRetry={timer.refetch} />;
  if (!timer.isSessionActive)
    return (
      <Stack gap="xl" style={{ paddingTop: spacing.xl }}>
        <Text color="textSecondary" align="center">
          {t('contractionTimer.description')}
        </Text>
        <Button
          {...reader.at('start')}
          title={t('contractionTimer.startSession')}
          loading={timer.isStartingSession}
          onPress={reader.leaving('start', timer.startSession)}
        />
      </Stack>
    );
  return (
    <Stack gap="lg">
      <KeepAwake />
      {timer.is511 && <HospitalAlert />}
      <View style={styles.liveFrame}>
        {timer.openContraction && <LiveDuration startedAt={timer.openContraction.startedAt} />}
      </View>
      <BigButton {...timer} focus={reader.at('contraction')} />
      <Statistics {...timer} />
      <Row gap="sm" align="stretch">
        <Check511Item isMet={timer.fiveMinApart} label={t('contractionTimer.fiveMinApart')} />
        <Check511Item isMet={timer.oneMinLong} label={t('contractionTimer.oneMinLong')} />
        <Check511Item isMet={timer.oneHourDuration} label={t('contractionTimer.oneHourDuration')} />
      </Row>
      <Text variant="caption" align="center">
        {t('contractionTimer.description')}
      </Text>
      <ContractionHistory contractions={timer.contractions} />
      <Button
        {...reader.at('end')}
        title={t('contractionTimer.endSession')}
        variant="ghost"
        onPress={reader.leaving('end', timer.endSession)}
      />
    </Stack>
  );
}

type Timer = ReturnType<typeof useContractionTimer>;

function HospitalAlert() {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const color = readableOn(colors.error);
  const text = t('contractionTimer.hospitalAlert');
  useAnnouncement(text);
  return (
    <Row
      gap="md"
      style={{ padding: spacing.lg, borderRadius: borderRadius.md, backgroundColor: colors.error }}>
      <Glyph name="warning" size={24} color={color} />
      <Text style={[styles.alertText, { color }]}>{text}</Text>
    </Row>
  );
}

/** Stands alone, so that only these digits are rendered every second. */
function LiveDuration({ startedAt }: { startedAt: string }) {
  const now = useSecond(true);
  const seconds = Math.max(Math.floor((now - Date.parse(startedAt)) / 1000), 0); // the phone's clock may be behind
  return (
    <Text variant="heading" accessibilityRole="timer" align="center" style={styles.live}>
      {formatDuration(seconds)}
    </Text>
  );
}

function BigButton({
  openContraction,
  startContraction,
  stopContraction,
  isSaving,
  focus,
}: Timer & { focus: ReaderFocus }) {
  const { t } = useI18nContext();
  const { colors, borderRadius } = useTheme().theme;
  const fill = openContraction ? colors.success : colors.error;
  const label = t(
    openContraction ? 'contractionTimer.contractionEnded' : 'contractionTimer.contractionStarted',
  );
  return (
    <Pressable
      {...focus}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-busy={isSaving}
      onPress={openContraction ? stopContraction : startContraction}
      style={({ pressed }) => [
        styles.big,
        { backgroundColor: fill, borderRadius: borderRadius.lg },
        (pressed || isSaving) && styles.pressed,
      ]}>
      <Text variant="subheading" style={{ color: readableOn(fill) }}>
        {label}
      </Text>
    </Pressable>
  );
}

function Statistics({ avgDuration, avgInterval, contractions }: Timer) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const figures = [
    { label: t('contractionTimer.avgDuration'), value: formatInterval(avgDuration) },
    { label: t('contractionTimer.avgInterval'), value: formatInterval(avgInterval) },
    { label: t('contractionTimer.count'), value: String(contractions.length) },
  ];
  return (
    <Row align="stretch">
      {figures.map(({ label, value }, i) => (
        <Stack
          key={label}
          accessible
          gap="xs"
          style={[styles.figure, i > 0 && { borderStartWidth: 1, borderStartColor: colors.border }]}>
          <Text variant="caption" align="center">
            {label}
          </Text>
          <Text style={styles.value}>{value}</Text>
        </Stack>
      ))}
    </Row>
  );
}

function Check511Item({ isMet, label }: { isMet: boolean; label: string }) {
  const { colors } = useTheme().theme;
  return (
    <Stack
      accessible
      accessibilityRole="checkbox"
      accessibilityLabel={label}
      aria-checked={isMet}
      aria-readonly
      gap="xs"
      style={styles.check}>
      <Glyph
        name={isMet ? 'checkmark-circle' : 'ellipse-outline'}
        size={24}
        color={isMet ? colors.success : colors.textSecondary}
      />
      <Text variant="caption" color={isMet ? 'success' : 'textSecondary'} align="center">
        {label}
      </Text>
    </Stack>
  );
}

const styles = StyleSheet.create({
  alertText: { flex: 1, fontWeight: '700' },
  live: { fontSize: 48, lineHeight: 58, fontVariant: ['tabular-nums'] },
  liveFrame: { minHeight: 58 }, // the button below must not move under her finger
  big: { minHeight: 72, padding: 16, alignItems: 'center', justifyContent: 'center' },
  pressed: { transform: [{ scale: 0.98 }], opacity: 0.7 },
  figure: { flex: 1, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'space-between' },
  value: { fontWeight: '600', fontVariant: ['tabular-nums'] },
  check: { flex: 1, alignItems: 'center' },
});
