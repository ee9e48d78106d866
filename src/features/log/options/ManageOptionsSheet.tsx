import type { LogOptionCategory } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, IconButton, Skeleton, Text, TextInput, useTheme } from '@/ui';
import { useManageOptionsSheet } from './useManageOptionsSheet';

const MAX_NAME_LENGTH = 40;

interface ManageOptionsSheetProps {
  category: LogOptionCategory;
  visible: boolean;
  onClose: () => void;
}

/** Where she adds choices of her own to the log, and takes them out again. */
export function ManageOptionsSheet({ category, visible, onClose }: ManageOptionsSheetProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const sheet = useManageOptionsSheet({ category });

  return (
    <BottomSheet
      visible={visible}
      onClose={onClose}
      title={t('logOptions.manageTitle')}
      scrollable
      keyboardAware>
      <View style={{ gap: spacing.lg }}>
        <CustomOptions {...sheet} />
        <View style={[styles.row, { gap: spacing.sm }]}>
          <View style={styles.fill}>
            <TextInput
              value={sheet.name}
              onChangeText={sheet.setName}
              placeholder={t('logOptions.namePlaceholder')}
              accessibilityLabel={t('logOptions.namePlaceholder')}
              maxLength={MAX_NAME_LENGTH}
              returnKeyType="done"
              submitBehavior="submit"
              onSubmitEditing={sheet.handleAdd}
            />
          </View>
          <Button
            title={t('logOptions.addButton')}
            onPress={sheet.handleAdd}
            disabled={!sheet.canAdd}
            loading={sheet.isCreating}
          />
        </View>
      </View>
    </BottomSheet>
  );
}

type CustomOptionsProps = Pick<
  ReturnType<typeof useManageOptionsSheet>,
  'isLoading' | 'isError' | 'refetch' | 'customOptions' | 'isDeleting' | 'handleDelete'
>;

function CustomOptions(props: CustomOptionsProps) {
  const { isLoading, isError, refetch, customOptions, isDeleting, handleDelete } = props;
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;

  if (isLoading)
    return (
      <View style={{ gap: spacing.sm }}>
        <Skeleton height={48} />
        <Skeleton height={48} />
      </View>
    );
  if (isError)
    return (
      <View style={[styles.failure, { gap: spacing.sm }]}>
        <Text color="error">{t('common.error')}</Text>
        <Button title={t('common.retry')} variant="outline" onPress={() => void refetch()} />
      </View>
    );
  if (customOptions.length === 0) return <Text color="textSecondary">{t('logOptions.empty')}</Text>;

  return (
    <View style={{ gap: spacing.sm }}>
      {customOptions.map((option) => (
        <View
          key={option.id}
          style={[
            styles.row,
            styles.option,
            { borderColor: colors.border, borderRadius: borderRadius.md, paddingStart: spacing.md },
          ]}>
          <Text numberOfLines={1} style={styles.fill}>
            {option.name}
          </Text>
          <IconButton
            icon="trash-outline"
            color={colors.error}
            accessibilityLabel={t('common.delete')}
            disabled={isDeleting}
            onPress={() => handleDelete(option)}
          />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  fill: { flex: 1 },
  option: { alignItems: 'center', minHeight: 48, borderWidth: 1 },
  failure: { alignItems: 'center' },
});
