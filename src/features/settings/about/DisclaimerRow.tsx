import { useState } from 'react';
import { View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Glyph, ListRow, Text, useTheme } from '@/ui';

/** Folds open to what the app is not. */
export function DisclaimerRow() {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View>
      <ListRow
        icon="medical-outline"
        title={t('profile.medicalDisclaimer')}
        trailing={
          <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={colors.textSecondary} />
        }
        isExpanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      />
      {isOpen && (
        <Text variant="caption" style={{ paddingHorizontal: spacing.lg, paddingBottom: spacing.md }}>
          {t('disclaimer.medical')}
        </Text>
      )}
    </View>
  );
}
