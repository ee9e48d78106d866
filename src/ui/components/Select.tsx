/*
 * Shows the current choice in a field and, after a tap, lists the options in a dialog. The value
 * belongs to the caller, and the only state kept here is whether the dialog is open. Picking a row
 * reports its value and closes the dialog; closing it in another way reports nothing.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Dialog } from '../overlays/Dialog';
import { useTheme } from '../theme/ThemeProvider';
import { Text } from './Text';

/**
 * Values have to be distinct: they are the keys of the rows, and the lookup of the current one
 * stops at the first match.
 */
interface SelectOption<Value> {
  value: Value;
  label: string;
}

interface SelectProps<Value> {
  options: SelectOption<Value>[];
  /**
   * One that matches no option is allowed: the field then shows the placeholder in the secondary
   * colour, and no row is marked.
   */
  value: Value;
  onChange: (value: Value) => void;
  /**
   * Also names the field for screen readers when there is no label. An empty string counts as
   * none, and the built-in English text takes over.
   */
  placeholder?: string;
  /** Above the field, and the title of its dialog. */
  label?: string;
}

/** A field that opens its choices in a dialog. */
export function Select<Value extends string | number>({
  options,
  value,
  onChange,
  placeholder,
  label,
}: SelectProps<Value>) {
  const { colors, spacing, typography, borderRadius } = useTheme().theme;
  const [isOpen, setIsOpen] = useState(false);
  // Found anew on each render, from the same array the rows are made of. That is why the rows can
  // compare whole options by identity to find the chosen one.
  const chosen = options.find((option) => option.value === value);

  // Doesn't compare with the current value, so a tap on the chosen row calls onChange again before
  // the dialog closes.
  const choose = (option: SelectOption<Value>) => {
    onChange(option.value);
    setIsOpen(false);
  };

  // The field's name stays the same whatever is chosen. The choice itself goes into the value
  // text, so a screen reader can tell the two apart.
  return (
    <View>
      {!!label && (
        <Text
          color="textSecondary"
          style={[styles.label, { fontSize: typography.sizes.sm, marginBottom: spacing.xs }]}>
          {label}
        </Text>
      )}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label || placeholder || 'Select'}
        aria-valuetext={chosen?.label}
        onPress={() => setIsOpen(true)}
        style={[
          styles.field,
          {
            backgroundColor: colors.surface,
            borderColor: colors.border,
            borderRadius: borderRadius.md,
            paddingHorizontal: spacing.md,
            paddingVertical: spacing.sm,
          },
        ]}>
        <Text numberOfLines={1} color={chosen ? 'text' : 'textSecondary'} style={styles.value}>
          {chosen?.label ?? (placeholder || 'Select...')}
        </Text>
        <Text color="textSecondary" style={styles.chevron}>
          ▾
        </Text>
      </Pressable>
      <Dialog visible={isOpen} onClose={() => setIsOpen(false)} title={label}>
        {options.map((option) => (
          <OptionRow
            key={option.value}
            label={option.label}
            isChosen={option === chosen}
            onPress={() => choose(option)}
          />
        ))}
      </Dialog>
    </View>
  );
}

interface OptionRowProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Marks the chosen row in three ways: primary text, a heavier weight and a tint of alpha 12 in
 * hex, about 7 percent. The selected state tells screen readers the same. It keeps no state and
 * leaves closing the dialog to the handler it is given.
 */
function OptionRow({ label, isChosen, onPress }: OptionRowProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={isChosen}
      onPress={onPress}
      style={[
        styles.option,
        {
          borderRadius: borderRadius.sm,
          paddingHorizontal: spacing.md,
          paddingVertical: spacing.sm,
        },
        isChosen && { backgroundColor: `${colors.primary}12` },
      ]}>
      <Text color={isChosen ? 'primary' : 'text'} style={{ fontWeight: isChosen ? '600' : '400' }}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * The arrow is placed absolutely, 12 from the end, and takes no room in the layout. The value's
 * end padding of 24 keeps a long label, cut to one line, from running under it.
 */
const styles = StyleSheet.create({
  label: { fontWeight: '500' },
  field: { minHeight: 48, justifyContent: 'center', borderWidth: 1 },
  value: { paddingEnd: 24 },
  chevron: { position: 'absolute', end: 12, fontSize: 16 },
  option: { minHeight: 48, justifyContent: 'center' },
});
