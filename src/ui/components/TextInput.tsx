/*
 * Draws a field with its label above and its error below, and keeps in local state whether it has
 * the focus. The caller's props are spread over the defaults, while the focus handlers and the
 * style come after the spread and take in the caller's own. An error decides the border's colour
 * before the focus does.
 */
import { useState, type Ref } from 'react';
import {
  StyleSheet,
  TextInput as NativeTextInput,
  View,
  type TextInputProps as NativeTextInputProps,
} from 'react-native';

import { useI18nContext } from '@/i18n';
import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import { Text } from './Text';

export interface TextInputProps extends NativeTextInputProps {
  /** To move the focus here from the field before. */
  ref?: Ref<NativeTextInput>;
  /**
   * Also names the field for screen readers, unless the caller passes an `accessibilityLabel`,
   * which the spread puts in its place.
   */
  label?: string;
  error?: string;
}

export function TextInput({ label, error, style, onFocus, onBlur, ...rest }: TextInputProps) {
  const { theme } = useTheme();
  const { isRTL } = useI18nContext();
  const { colors, typography, borderRadius } = theme;
  const [isFocused, setIsFocused] = useState(false);
  // Border and margin add up to 2 in every state: 2 + 0 with an error or the focus, 1 + 1
  // otherwise.
  const borderWidth = error || isFocused ? 2 : 1;

  return (
    <View style={styles.column}>
      {label && (
        <Text color={error ? 'error' : 'textSecondary'} style={styles.label}>
          {label}
        </Text>
      )}
      <NativeTextInput
        accessibilityLabel={label}
        accessibilityState={rest.editable === false ? { disabled: true } : undefined}
        placeholderTextColor={legibleColor(colors.textSecondary, colors)}
        {...rest}
        onFocus={(event) => {
          // The caller's handler was taken out of `rest` and has to be called here: this prop
          // stands after the spread and would silently replace it.
          setIsFocused(true);
          onFocus?.(event);
        }}
        onBlur={(event) => {
          setIsFocused(false);
          onBlur?.(event);
        }}
        style={[
          styles.field,
          {
            color: colors.text,
            backgroundColor: colors.surface,
            borderColor: error ? colors.error : isFocused ? colors.primary : colors.border,
            borderWidth,
            margin: 2 - borderWidth, // the thicker border must not push what stands below
            borderRadius: borderRadius.sm,
            fontSize: typography.sizes.md,
            fontFamily: typography.fontFamily,
          },
          isRTL && styles.turned,
          style,
        ]}
      />
      {error && (
        <Text color="error" accessibilityLiveRegion="polite" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  turned: { writingDirection: 'rtl' }, // the browser would take an empty field for an English one
  label: { fontSize: 12, marginBottom: 4 },
  field: { minHeight: 44, padding: 12, outlineStyle: 'solid', outlineWidth: 0 }, // the border shows the focus, in the browser too
  error: { fontSize: 11, marginTop: 4 },
});
