/*
 * Offers a button for each event that the type of method allows, and below them lists the events
 * already recorded. Both halves read the one detail object that the screen passes in: a press goes
 * out through handleLogEvent, and the list shows what the events query holds.
 */
import { dateInWords } from '@ambrel/domain';
import { StyleSheet } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Badge, Button, Card, ListGroup, Row, SkeletonText, Stack, Text, useTheme } from '@/ui';
import type { useContraceptionMethodDetail } from './useContraceptionMethodDetail';

type Detail = ReturnType<typeof useContraceptionMethodDetail>;

/** What happened to a ring, a patch or a device, and what to write down next. */
export function EventsSection({ detail }: { detail: Detail }) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  // One flag covers the whole group, so while an event is being saved each of these buttons shows
  // as loading, not just the one she pressed.
  const { validEventTypes, isLoggingEvent, handleLogEvent } = detail;
  return (
    <Stack gap="lg">
      <Stack gap="sm">
        <Text variant="subheading" accessibilityRole="header">
          {t('contraception.events.logTitle')}
        </Text>
        {validEventTypes.map((type) => (
          <Button
            key={type}
            title={te(`contraceptionEvent.${type}`)}
            variant="outline"
            loading={isLoggingEvent}
            onPress={() => handleLogEvent(type)}
          />
        ))}
      </Stack>
      <Stack gap="sm">
        <Text variant="subheading" accessibilityRole="header">
          {t('contraception.events.title')}
        </Text>
        <Events detail={detail} />
      </Stack>
    </Stack>
  );
}

function Events({ detail: { events, eventsLoading, eventsError } }: { detail: Detail }) {
  const { t, locale } = useI18nContext();
  const { te } = useEnumTranslation();
  const { spacing } = useTheme().theme;
  // Recorded events win over the loading and error states, so a list that is there stays on view
  // whatever the query reports. Only an empty list asks why it is empty. Loading and error come
  // first there, because the hook turns missing data into an empty list, and a failed load would
  // otherwise read as if nothing had happened.
  if (events.length === 0) {
    return (
      <Card>
        {eventsLoading ? (
          <SkeletonText lines={2} />
        ) : eventsError ? (
          <Text color="error">{t('error.somethingWentWrong')}</Text>
        ) : (
          <Text color="textSecondary">{t('contraception.events.empty')}</Text>
        )}
      </Card>
    );
  }
  // Without "as const" both values would widen to string and no longer fit a parameter that
  // accepts only certain styles.
  const form = { dateStyle: 'medium', timeStyle: 'short' } as const;
  return (
    <ListGroup>
      {events.map(({ id, type, occurredAt }) => (
        <Row
          key={id}
          gap="md"
          justify="space-between"
          style={[styles.event, { paddingHorizontal: spacing.lg }]}>
          <Badge label={te(`contraceptionEvent.${type}`)} style={styles.badge} />
          <Text variant="caption" style={styles.time}>
            {dateInWords(new Date(occurredAt), locale, form)}
          </Text>
        </Row>
      ))}
    </ListGroup>
  );
}

/**
 * The time may shrink, so a long one wraps inside the row and doesn't push past its edge.
 */
const styles = StyleSheet.create({
  event: { minHeight: 52 },
  badge: { alignSelf: 'center' },
  time: { flexShrink: 1 },
});
