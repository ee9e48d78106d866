import type { InboxNotification } from '@ambrel/api-client';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { routeNotificationTap } from '@/shell';
import { Badge, blendColors, Card, IconButton, Row, Text, useTheme, type ReaderFocus } from '@/ui';
import { notificationTypeLabel } from '../typeLabels';
import { getTimeAgo } from './getTimeAgo';

export interface NotificationItemProps {
  notification: InboxNotification;
  onMarkRead: (id: string) => void;
  onLongPress?: (notification: InboxNotification) => void;
  /** Without it the row can't be dismissed. */
  onDismiss?: (id: string) => void;
  focus: ReaderFocus;
}

export function NotificationItem({
  notification,
  onMarkRead,
  onLongPress,
  onDismiss,
  focus,
}: NotificationItemProps) {
  const { id, type, title, body, params, createdAt, readAt } = notification;
  const { t } = useI18nContext();
  const { colors, spacing, typography } = useTheme().theme;
  const isUnread = !readAt;
  const label = notificationTypeLabel(type, t);
  const time = getTimeAgo(createdAt, t);

  const open = () => {
    if (isUnread) onMarkRead(id);
    const deepLink: unknown = params?.deepLink;
    routeNotificationTap(type, typeof deepLink === 'string' ? deepLink : null);
  };

  return (
    <Card style={[styles.card, isUnread && unreadLook(colors)]}>
      <Pressable
        {...focus}
        accessibilityRole="button"
        accessibilityLabel={[
          label,
          time,
          isUnread && t('notifications.unreadCount', { count: 1 }),
          title,
          body,
        ]
          .filter(Boolean)
          .join(', ')}
        accessibilityState={{ selected: isUnread }}
        aria-selected={isUnread} // the browser knows the state by this name only
        onPress={open}
        onLongPress={onLongPress && (() => onLongPress(notification))}
        style={({ pressed }) => [
          { padding: spacing.md, gap: spacing.xs },
          isUnread && { paddingStart: spacing.md - STRIPE }, // its texts stay in line with the others
          pressed && styles.pressed,
        ]}>
        <Row gap="sm" justify="space-between" style={onDismiss && styles.besideButton}>
          <Badge label={label} style={styles.badge} />
          <Text variant="caption">{time}</Text>
        </Row>
        <Text style={isUnread && { fontFamily: typography.fontFamilyBold, fontWeight: '700' }}>{title}</Text>
        {!!body && <Text variant="caption">{body}</Text>}
      </Pressable>
      {onDismiss && (
        <View style={styles.dismiss}>
          <IconButton
            icon="close"
            size={16}
            color={colors.textSecondary}
            accessibilityLabel={t('notifications.actions.dismiss')}
            onPress={() => onDismiss(id)}
          />
        </View>
      )}
    </Card>
  );
}

const STRIPE = 3;

const unreadLook = ({ primary, surfaceElevated }: Record<'primary' | 'surfaceElevated', string>) => ({
  borderStartWidth: STRIPE,
  borderStartColor: primary,
  backgroundColor: blendColors({ base: surfaceElevated, overlay: primary, ratio: 0.03 }),
});

const styles = StyleSheet.create({
  card: { padding: 0 },
  pressed: { opacity: 0.6 },
  besideButton: { paddingEnd: 28 },
  badge: { flexShrink: 1 },
  // beside the text and not inside it: a button in a button can't be reached by a screen reader
  dismiss: { position: 'absolute', top: 0, end: 0 },
});
