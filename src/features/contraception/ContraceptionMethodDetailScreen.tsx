import type { ContraceptionMethod } from '@ambrel/api-client';
import { dateInWords, formatDisplayDate } from '@ambrel/domain';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  Badge,
  Button,
  Card,
  ErrorRetry,
  IconButton,
  ListGroup,
  ScreenContainer,
  ScreenHeader,
  SkeletonCard,
  SkeletonText,
  Text,
  useTheme,
} from '@/ui';
import { useContraceptionMethodDetail } from './useContraceptionMethodDetail';

/** One method, in use or past: what happened to it, or how regularly she took it. */
export function ContraceptionMethodDetailScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const detail = useContraceptionMethodDetail();
  const { method, isLoading, refetch, isEventTracked, isDailyIntake, handleEdit } = detail;

  const header = (
    <ScreenHeader
      title={t(method ? `enum.contraception.${method.type}` : 'contraception.manage.title')}
      backLabel={t('common.close')}
      action={
        <IconButton icon="pencil" accessibilityLabel={t('contraception.manage.edit')} onPress={handleEdit} />
      }
    />
  );
  return (
    <ScreenContainer header={header} style={{ gap: spacing.lg }}>
      {isLoading && (
        <>
          <SkeletonCard />
          <SkeletonCard />
        </>
      )}
      {!isLoading && !method && (
        <ErrorRetry message={t('contraception.manage.loadError')} onRetry={refetch} />
      )}
      {method && (
        <AnimatedSection>
          <MethodCard method={method} />
        </AnimatedSection>
      )}
      {isEventTracked && (
        <AnimatedSection delay={50}>
          <EventsSection detail={detail} />
        </AnimatedSection>
      )}
      {isDailyIntake && method?.isActive && (
        <AnimatedSection delay={100}>
          <AdherenceSection detail={detail} />
        </AnimatedSection>
      )}
    </ScreenContainer>
  );
}

function MethodCard({ method }: { method: ContraceptionMethod }) {
  const { t, locale } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { isActive, product, startDate, notes } = method;
  const facts = [
    { label: t('contraception.form.productLabel'), value: product },
    {
      label: t('contraception.form.startDate'),
      value: formatDisplayDate({ dateStr: startDate, locale }),
    },
    { label: t('contraception.form.notesLabel'), value: notes },
  ];
  return (
    <Card style={{ gap: spacing.md }}>
      <Badge
        variant={isActive ? 'success' : 'default'}
        label={t(isActive ? 'medications.status.active' : 'medications.status.archived')}
      />
      {facts.map(
        ({ label, value }) =>
          value && (
            <View key={label}>
              <Text variant="caption">{label}</Text>
              <Text>{value}</Text>
            </View>
          ),
      )}
    </Card>
  );
}

type Detail = ReturnType<typeof useContraceptionMethodDetail>;

function EventsSection({ detail }: { detail: Detail }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { validEventTypes, isLoggingEvent, handleLogEvent } = detail;
  return (
    <View style={{ gap: spacing.lg }}>
      <View style={{ gap: spacing.sm }}>
        <Text variant="subheading" accessibilityRole="header">
          {t('contraception.events.logTitle')}
        </Text>
        {validEventTypes.map((type) => (
          <Button
            key={type}
            title={t(`enum.contraceptionEvent.${type}`)}
            variant="outline"
            loading={isLoggingEvent}
            onPress={() => handleLogEvent(type)}
          />
        ))}
      </View>
      <View style={{ gap: spacing.sm }}>
        <Text variant="subheading" accessibilityRole="header">
          {t('contraception.events.title')}
        </Text>
        <Events detail={detail} />
      </View>
    </View>
  );
}

function Events({ detail: { events, eventsLoading, eventsError } }: { detail: Detail }) {
  const { t, locale } = useI18nContext();
  const { spacing } = useTheme().theme;
  if (events.length === 0) {
    return (
      <Card>
        {eventsLoading ? (
          <SkeletonText lines={2} />
        ) : eventsError ? (
          <Text color="error">{t('common.error')}</Text>
        ) : (
          <Text color="textSecondary">{t('contraception.events.empty')}</Text>
        )}
      </Card>
    );
  }
  const form = { dateStyle: 'medium', timeStyle: 'short' } as const;
  return (
    <ListGroup>
      {events.map(({ id, type, occurredAt }) => (
        <View key={id} style={[styles.event, { gap: spacing.md, paddingHorizontal: spacing.lg }]}>
          <Badge label={t(`enum.contraceptionEvent.${type}`)} style={styles.badge} />
          <Text variant="caption" style={styles.time}>
            {dateInWords(new Date(occurredAt), locale, form)}
          </Text>
        </View>
      ))}
    </ListGroup>
  );
}

function AdherenceSection({ detail: { adherence, adherenceLoading } }: { detail: Detail }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { taken, total, percent } = adherence;
  return (
    <View style={{ gap: spacing.sm }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('contraception.adherence.title')}
      </Text>
      <Card style={{ gap: spacing.xs }}>
        {adherenceLoading ? (
          <SkeletonText lines={2} />
        ) : total === 0 ? (
          <Text color="textSecondary">{t('contraception.adherence.empty')}</Text>
        ) : (
          <>
            <Text>{t('contraception.adherence.takenCount', { taken, total })}</Text>
            <Text variant="caption">{t('contraception.adherence.rate', { percent })}</Text>
          </>
        )}
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  event: { minHeight: 52, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  badge: { alignSelf: 'center' },
  time: { flexShrink: 1 },
});
