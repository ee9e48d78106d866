import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  Card,
  EmptyState,
  ErrorRetry,
  Row,
  ScreenContainer,
  ScreenHeader,
  Skeleton,
  TextLink,
  useReaderStops,
  useTheme,
} from '@/ui';
import { NotificationItem } from './NotificationItem';
import { useNotificationsScreen } from './useNotificationsScreen';

/** The inbox: what she missed, the newest first. */
export function NotificationsScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { hasUnread, isMarkingAll, markAllRead, refetch, ...inbox } = useNotificationsScreen();
  const markAll = (
    <View style={styles.markAll}>
      <TextLink
        isSmall
        title={t('notifications.markAllRead')}
        disabled={isMarkingAll}
        onPress={markAllRead}
      />
    </View>
  );
  return (
    <ScreenContainer
      header={
        <ScreenHeader title={t('profile.notifications')} action={hasUnread && markAll} actionWidth={88} />
      }
      onRefresh={refetch}
      style={{ gap: spacing.sm }}>
      <InboxContent {...inbox} refetch={refetch} />
    </ScreenContainer>
  );
}

type InboxContentProps = Pick<
  ReturnType<typeof useNotificationsScreen>,
  'items' | 'isLoading' | 'hasFailed' | 'refetch' | 'markRead' | 'dismiss' | 'showMenu'
>;

function InboxContent({
  items,
  isLoading,
  hasFailed,
  refetch,
  markRead,
  dismiss,
  showMenu,
}: InboxContentProps) {
  const { t } = useI18nContext();
  const reader = useReaderStops();
  if (isLoading) return [1, 2, 3, 4].map((card) => <ItemPlaceholder key={card} />);
  if (hasFailed) return <ErrorRetry onRetry={refetch} />;
  if (items.length === 0)
    return (
      <Card>
        <EmptyState
          focus={reader.at('none')}
          icon="notifications-outline"
          title={t('profile.noNotifications')}
        />
      </Card>
    );
  return items.map((item) => (
    <NotificationItem
      key={item.id}
      notification={item}
      onMarkRead={markRead}
      focus={reader.at(item.id)}
      onDismiss={reader.leaving(item.id, () => dismiss(item.id))}
      onLongPress={showMenu}
    />
  ));
}

function ItemPlaceholder() {
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ padding: spacing.md, gap: spacing.md }}>
      <Row justify="space-between">
        <Skeleton width={90} height={22} />
        <Skeleton width={50} height={10} />
      </Row>
      <Skeleton width="80%" height={12} />
    </Card>
  );
}

const styles = StyleSheet.create({
  markAll: { marginEnd: 8 },
});
