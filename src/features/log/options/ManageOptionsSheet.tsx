import type { LogOptionCategory } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, IconButton, Row, Skeleton, Stack, Text, TextInput, useTheme } from '@/ui';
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
  const sheet = useManageOptionsSheet({ category });

  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('logOptions.manageTitle')} keyboardAware>
      <Stack gap="lg">
        <CustomOptions {...sheet} />
        <Row gap="sm" align="stretch">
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
        </Row>
      </Stack>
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
      <Stack gap="sm">
        <Skeleton height={48} />
        <Skeleton height={48} />
      </Stack>
    );
  if (isError)
    return (
      <Stack gap="sm" style={styles.failure}>
        <Text color="error">{t('common.error')}</Text>
        <Button title={t('common.retry')} variant="outline" onPress={() => void refetch()} />
      </Stack>
    );
  if (customOptions.length === 0) return <Text color="textSecondary">{t('logOptions.empty')}</Text>;

  return (
    <Stack gap="sm">
      {customOptions.map((option) => (
        <Row
          key={option.id}
          style={[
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
        </Row>
      ))}
    </Stack>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  option: { minHeight: 48, borderWidth: 1 },
  failure: { alignItems: 'center' },
});
