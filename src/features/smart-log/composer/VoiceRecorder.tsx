/*
 * Shows the controls of a voice recording, which useVoiceRecorder starts as soon as this is
 * mounted. It is left by one of two callbacks: onRecordingComplete with the address of the
 * recording, or onCancel after a cancel or a failure. The hook may also finish by itself, at the
 * time limit or when the app is shut, so completion can come without a press.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { KeepAwake } from '@/platform/KeepAwake';
import { IconButton, Row, Text, useSnackbar, useTheme } from '@/ui';
import { useSpoken } from '../useSpoken';
import { useVoiceRecorder } from './useVoiceRecorder';

interface VoiceRecorderProps {
  onRecordingComplete: (uri: string) => void;
  onCancel: () => void;
}

export function VoiceRecorder({ onRecordingComplete, onCancel }: VoiceRecorderProps) {
  const { t, labelled } = useI18nContext();
  const spoken = useSpoken();
  const { show } = useSnackbar();
  const { colors, spacing, typography } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  // Covers a recording that could not start as well as one that ended without an address. The
  // snackbar tells her why the recorder closes.
  const handleFailure = () => {
    show({ message: t('smartLog.voiceTranscriptionFailed'), type: 'error' });
    onCancel();
  };
  const { isRecording, duration, stopRecording, cancelRecording } = useVoiceRecorder({
    onRecordingComplete,
    onFailure: handleFailure,
  });
  // Waits for the recorder to stop, then ignores the address it returns, so nothing is sent.
  const handleCancel = async () => {
    await cancelRecording();
    onCancel();
  };

  const time = formatDuration(duration);
  return (
    <Row
      accessibilityRole="toolbar"
      accessibilityLabel="Voice recording controls"
      justify="space-between"
      style={{
        backgroundColor: colors.surface,
        padding: spacing.sm,
        paddingBottom: Math.max(bottom, spacing.sm),
      }}>
      <KeepAwake />
      <IconButton
        icon="close"
        accessibilityLabel={spoken('Cancel recording', t('common.cancel'))}
        color={colors.textSecondary}
        onPress={handleCancel}
      />
      <Row gap="sm" justify="space-between">
        {isRecording && <PulsingDot color={colors.error} />}
        <Text
          accessibilityRole="timer"
          accessibilityLabel={spoken(
            `Recording duration: ${time}`,
            labelled(t('contractionTimer.duration'), time),
          )}
          style={[styles.time, { fontSize: typography.sizes.md }]}>
          {time}
        </Text>
      </Row>
      <IconButton
        icon="checkmark-circle"
        size={34}
        accessibilityLabel={spoken('Stop recording and send', t('smartLog.send'))}
        color={colors.primary}
        disabled={!isRecording}
        onPress={stopRecording}
      />
    </Row>
  );
}

/**
 * Expects whole seconds, which the hook delivers: 5 gives 0:05, 75 gives 1:15 and the limit of 180
 * gives 3:00.
 */
const formatDuration = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

/**
 * Rendered only while isRecording holds, so it appears once recording has really begun.
 */
function PulsingDot({ color }: { color: string }) {
  const opacity = useSharedValue(1);
  useEffect(() => {
    // Repeats without end and in reverse: 600 ms down to 0.3, 600 ms back to 1.
    opacity.set(withRepeat(withTiming(0.3, { duration: 600 }), -1, true));
  }, [opacity]);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.dot, { backgroundColor: color }, pulse]} />;
}

/**
 * Digits of equal width keep the time from jittering as it counts.
 */
const styles = StyleSheet.create({
  time: { fontVariant: ['tabular-nums'] },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
