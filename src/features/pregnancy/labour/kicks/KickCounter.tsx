/*
 * Draws what useKickCounter reports, in one of four views: placeholders, a retry, the running
 * session, or the start button with the history. It holds no count or clock itself: taps go to the
 * hook's kick, and the new count comes back as props that move the ring and the number. Screen and
 * sleep are KeepAwake's concern, which is mounted just for a running session. The size of the ring
 * is set by the constants near the end, from which its radius and circumference follow.
 */
import type { KickSession } from '@ambrel/api-client';
import { formatDate } from '@ambrel/domain';
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';

import { formatShortDay, useI18nContext } from '@/i18n';
import { KeepAwake } from '@/platform/KeepAwake';
import {
  Button,
  ErrorRetry,
  Glyph,
  ListGroup,
  Row,
  Skeleton,
  Stack,
  Text,
  useReaderStops,
  useTheme,
  type ReaderFocus,
} from '@/ui';
import { useKickCounter } from './useKickCounter';

/** Counts her baby's movements in the time of a session. */
export function KickCounter() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const counter = useKickCounter();
  const reader = useReaderStops();

  // These returns must stay below the hooks, which have to run in the same order on each render.
  // Loading and failure are asked before isActive, because isActive is also false while the
  // session is unknown, and a start button would then be offered beside a session that may be
  // running.
  if (counter.isLoading)
    return (
      <Stack gap="lg" style={styles.centre}>
        <Skeleton width={RING} height={RING} borderRadius={RING / 2} />
        <Skeleton width={160} height={20} />
        <Skeleton height={48} />
      </Stack>
    );
  if (counter.hasFailed) return <ErrorRetry onRetry={counter.refetch} />;
  if (counter.isActive)
    return (
      <Stack gap="xl" style={[styles.centre, { paddingTop: spacing.xl }]}>
        <KeepAwake />
        <KickButton {...counter} focus={reader.at('kick')} />
        <Text align="center" style={styles.time}>
          {formatTime(counter.timeRemaining)} {t('kickCounter.remaining')}
        </Text>
        <Button
          {...reader.at('end')}
          title={t('kickCounter.endSession')}
          variant="ghost"
          onPress={reader.leaving('end', counter.end)}
        />
      </Stack>
    );
  // No session is running here. A history that could not be loaded gets its own small retry above
  // the list, so that she can start counting without it.
  return (
    <Stack gap="xl">
      <Button
        {...reader.at('start')}
        title={t('kickCounter.startCounting')}
        loading={counter.isStarting}
        onPress={reader.leaving('start', counter.start)}
      />
      {counter.retryHistory && <ErrorRetry compact onRetry={counter.retryHistory} />}
      <ListGroup title={t('kickCounter.history')}>
        {counter.sessions.map((session) => (
          <SessionRow key={session.id} session={session} />
        ))}
      </ListGroup>
    </Stack>
  );
}

/**
 * Picked from the hook's own return type, so that a change of these fields there shows up here as
 * a type error. KickCounter spreads the whole counter, but only these are read.
 */
type KickButtonProps = Pick<ReturnType<typeof useKickCounter>, 'count' | 'targetCount' | 'kick'> & {
  focus: ReaderFocus;
};

/**
 * Kicks beyond the target still raise the number, while the ring stays full: 12 of 10 would be 1.2
 * and is cut to 1. A target of 0 gives an empty ring instead of a division by zero.
 */
function KickButton({ count, targetCount, kick, focus }: KickButtonProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <View style={styles.ring}>
      <View style={StyleSheet.absoluteFill}>
        <ProgressRing fraction={targetCount > 0 ? Math.min(count / targetCount, 1) : 0} />
      </View>
      <Pressable
        {...focus}
        accessibilityRole="button"
        accessibilityLabel={t('kickCounter.recordKick')}
        aria-valuetext={`${count}/${targetCount}`}
        onPress={kick}
        style={({ pressed }) => [
          styles.button,
          { backgroundColor: colors.primary },
          pressed && styles.pressed,
        ]}>
        <Text color="background" maxFontSizeMultiplier={1.3} style={styles.count}>
          {count}
        </Text>
        <Text variant="caption" color="background" maxFontSizeMultiplier={1.3} style={styles.target}>
          /{targetCount}
        </Text>
      </Pressable>
    </View>
  );
}

/** Begins at the top and grows clockwise. */
function ProgressRing({ fraction }: { fraction: number }) {
  const { colors } = useTheme().theme;
  // Shared by the track and the progress, so that they lie exactly on each other. A stroke is
  // drawn half to each side of the radius: 67 + 3 = 70, half of RING, so nothing is cut off at the
  // edge.
  const circle = { cx: RING / 2, cy: RING / 2, r: RADIUS, strokeWidth: STROKE, fill: 'none' };
  // The second circle is a single dash as long as the whole circumference, moved back by the part
  // not yet reached. At 2 of 10 that is about 421 * 0.8 = 337, which leaves 84 visible. SVG starts
  // a circle at three o'clock, hence the quarter turn back.
  return (
    <Svg width={RING} height={RING}>
      <Circle {...circle} stroke={colors.border} />
      <Circle
        {...circle}
        stroke={colors.primary}
        strokeLinecap="round"
        strokeDasharray={CIRCUMFERENCE}
        strokeDashoffset={CIRCUMFERENCE * (1 - fraction)}
        transform={`rotate(-90 ${RING / 2} ${RING / 2})`}
      />
    </Svg>
  );
}

function SessionRow({ session }: { session: KickSession }) {
  const { locale } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { startedAt, endedAt, kickCount, targetCount, completed } = session;
  // Rounded to the nearest minute: 90 seconds show as 2m. A session without an end shows 0m.
  const minutes = endedAt ? Math.round((Date.parse(endedAt) - Date.parse(startedAt)) / 60_000) : 0;
  return (
    <Row accessible gap="sm" style={[styles.row, { paddingHorizontal: spacing.lg }]}>
      <Text style={styles.column}>{formatShortDay({ day: formatDate(new Date(startedAt)), locale })}</Text>
      <Text align="center" style={styles.column}>
        {kickCount}/{targetCount}
      </Text>
      <Text variant="caption" align="center" style={styles.column}>
        {minutes}m
      </Text>
      <Glyph
        name={completed ? 'checkmark-circle' : 'close-circle'}
        size={20}
        color={completed ? colors.success : colors.error}
      />
    </Row>
  );
}

/** "1:05:09" */
export function formatTime(seconds: number): string {
  // Expects whole seconds, not negative. 3909 gives 1 hour, then 309 / 60 = 5 minutes and 9
  // seconds, so "1:05:09". Hours are not padded.
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const minutes = Math.floor((seconds % 3600) / 60);
  return `${Math.floor(seconds / 3600)}:${twoDigits(minutes)}:${twoDigits(seconds % 60)}`;
}

const RING = 140;
const STROKE = 6;
/**
 * Measured to the middle of the stroke: (140 - 6) / 2 = 67.
 */
const RADIUS = (RING - STROKE) / 2;
const CIRCUMFERENCE = 2 * Math.PI * RADIUS;

/**
 * Must stay below RING, which is read as soon as the module loads; the components read these
 * constants only when they render.
 */
const styles = StyleSheet.create({
  centre: { alignItems: 'center' },
  ring: { width: RING, height: RING, alignItems: 'center', justifyContent: 'center' },
  button: { width: 120, height: 120, borderRadius: 60, alignItems: 'center', justifyContent: 'center' },
  pressed: { transform: [{ scale: 0.95 }] },
  count: { fontSize: 32, lineHeight: 38, fontWeight: '700' },
  target: { opacity: 0.8 },
  time: { fontVariant: ['tabular-nums'] },
  row: { minHeight: 48 },
  column: { flex: 1 },
});
