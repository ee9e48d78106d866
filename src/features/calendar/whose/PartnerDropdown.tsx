import { useRouter } from 'expo-router';
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Dialog, Divider, Glyph, Text, TextInput, useTheme, type IconName } from '@/ui';
import type { SelectorFaceProps } from './PartnerSelector';

/** For more partners than fit beside each other. */
export function PartnerDropdown({ options, selectedId, canAdd, onSelect }: SelectorFaceProps) {
  const { t } = useI18nContext();
  const { colors, borderRadius, spacing } = useTheme().theme;
  const router = useRouter();
  const [isOpen, setIsOpen] = useState(false);
  const [search, setSearch] = useState('');

  const close = () => setIsOpen(false);
  const select = (id: string) => {
    onSelect(id);
    close();
    setSearch('');
  };
  const addPartner = () => {
    close();
    router.push('/(app)/partner-management');
  };

  const selectedLabel = options.find(({ id }) => id === selectedId)?.label ?? '';
  const found = options.filter(({ label }) => label.toLowerCase().includes(search.toLowerCase()));
  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={selectedLabel}
        accessibilityState={{ expanded: isOpen }}
        onPress={() => setIsOpen(true)}
        style={[
          styles.trigger,
          {
            backgroundColor: colors.surface,
            borderColor: colors.border,
            borderRadius: borderRadius.md,
            paddingHorizontal: spacing.md,
          },
        ]}>
        <Text style={styles.label}>{selectedLabel}</Text>
        <Glyph name="chevron-down" size={18} color={colors.textSecondary} />
      </Pressable>
      <Dialog visible={isOpen} onClose={close}>
        <TextInput placeholder={t('common.search')} value={search} onChangeText={setSearch} />
        <ScrollView style={styles.list} keyboardShouldPersistTaps="handled">
          {found.map(({ id, label }) => (
            <Choice key={id} label={label} isSelected={id === selectedId} onPress={() => select(id)} />
          ))}
        </ScrollView>
        {canAdd && (
          <>
            <Divider />
            <Choice label={t('calendar.addPartner')} icon="add" onPress={addPartner} />
          </>
        )}
      </Dialog>
    </>
  );
}

interface ChoiceProps {
  label: string;
  isSelected?: boolean;
  icon?: IconName;
  onPress: () => void;
}

function Choice({ label, isSelected = false, icon, onPress }: ChoiceProps) {
  const { colors, spacing } = useTheme().theme;
  const isAccented = isSelected || icon !== undefined;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={isSelected}
      onPress={onPress}
      style={[
        styles.row,
        { paddingHorizontal: spacing.sm, gap: spacing.sm },
        isSelected && { backgroundColor: `${colors.primary}15` },
      ]}>
      {icon && <Glyph name={icon} size={20} color={colors.primary} />}
      <Text color={isAccented ? 'primary' : 'text'} style={[styles.label, isSelected && styles.selected]}>
        {label}
      </Text>
      {isSelected && <Glyph name="checkmark" size={20} color={colors.primary} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  trigger: { minHeight: 44, flexDirection: 'row', alignItems: 'center', borderWidth: 1 },
  list: { maxHeight: 320 },
  row: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1 },
  selected: { fontWeight: '600' },
});
