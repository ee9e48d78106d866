import { useState, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { useKeyboardLift } from '@/platform/keyboard';
import { messageField } from '@/platform/messageField';
import { Glyph } from '../components/Icon';
import { Row, Stack } from '../components/Stack';
import { TextInput } from '../components/TextInput';
import { useSnackbarClearance } from '../overlays/ToastLayer';
import { readableOn } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';

export interface ComposerProps {
  value: string;
  onChangeText: (text: string) => void;
  onSend: () => void;
  placeholder: string;
  /** The field's name. Its placeholder by default. */
  accessibilityLabel?: string;
  sendLabel?: string;
  /** Whether there is something to send. By default, when there is a text. */
  canSend?: boolean;
  /** Nothing can be typed or sent. */
  disabled?: boolean;
  /** Something is on its way: she can go on typing, but not send. */
  isBusy?: boolean;
  maxLength?: number;
  /** Other buttons, before the field. */
  actions?: ReactNode;
  /** What belongs to the next message, above the field: suggestions, chosen pictures. */
  children?: ReactNode;
}

/** Where she writes to the assistant. It stands at the bottom edge of its screen, or on the keyboard. */
export function Composer({
  value,
  onChangeText,
  onSend,
  placeholder,
  accessibilityLabel = placeholder,
  sendLabel,
  canSend = value.trim() !== '',
  disabled = false,
  isBusy = false,
  maxLength,
  actions,
  children,
}: ComposerProps) {
  const { t, isRTL } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const lift = useKeyboardLift();
  const aboveKeyboard = useAnimatedStyle(() => ({ paddingBottom: lift.get() }));
  const [height, setHeight] = useState(0);
  useSnackbarClearance(height);

  const isReady = canSend && !disabled && !isBusy;
  const isLit = isReady || isBusy;
  const iconColor = isLit ? readableOn(colors.primary) : '#F0F0F0';
  const send = () => {
    if (isReady) onSend();
  };
  const { style: fieldStyle, ...enterSends } = messageField(send);

  return (
    <Animated.View style={[{ backgroundColor: colors.surface }, aboveKeyboard]}>
      <Stack
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        gap="sm"
        style={[
          styles.composer,
          { borderColor: colors.border, paddingBottom: Math.max(bottom, spacing.sm) },
        ]}>
        {children}
        <Row gap="sm" align="flex-end" style={{ paddingHorizontal: spacing.sm }}>
          {actions}
          <View style={styles.fill}>
            <TextInput
              multiline
              value={value}
              onChangeText={onChangeText}
              placeholder={placeholder}
              accessibilityLabel={accessibilityLabel}
              maxLength={maxLength}
              editable={!disabled}
              {...enterSends}
              style={[styles.field, { borderRadius: borderRadius.md }, fieldStyle]}
            />
          </View>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={sendLabel ?? t('common.send')}
            aria-busy={isBusy}
            aria-disabled={!isReady}
            disabled={!isReady}
            onPress={send}
            style={[styles.send, { backgroundColor: isLit ? colors.primary : colors.border }]}>
            {isBusy ? (
              <ActivityIndicator size="small" color={iconColor} />
            ) : (
              <Glyph name="send" size={20} color={iconColor} style={isRTL && styles.mirrored} />
            )}
          </Pressable>
        </Row>
      </Stack>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  composer: { borderTopWidth: 1, paddingTop: 8 },
  fill: { flex: 1 },
  field: { maxHeight: 100, fontSize: 16, textAlignVertical: 'center' },
  send: {
    width: 44,
    height: 44,
    borderRadius: 22,
    marginBottom: 1, // in line with the field, whose border grows
    alignItems: 'center',
    justifyContent: 'center',
  },
  mirrored: { transform: [{ scaleX: -1 }] },
});
