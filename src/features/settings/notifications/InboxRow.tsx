import { useUnreadCount } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useI18nContext } from '@/i18n';
import { Badge, ForwardChevron, ListRow } from '@/ui';

const MAX_SHOWN = 99;

export function InboxRow() {
  const { t } = useI18nContext();
  const router = useRouter();
  const count = useUnreadCount().data ?? 0;
  const title = t('profile.notifications');
  return (
    <ListRow
      icon="notifications-outline"
      title={title}
      accessibilityLabel={count > 0 ? `${title}, ${t('notifications.unreadCount', { count })}` : title}
      trailing={
        <>
          {count > 0 && (
            <Badge
              variant="error"
              label={count > MAX_SHOWN ? `${MAX_SHOWN}+` : String(count)}
              style={centred}
            />
          )}
          <ForwardChevron />
        </>
      }
      onPress={() => router.push('/(app)/notifications')}
    />
  );
}

const centred = { alignSelf: 'center' } as const;
