/*
 * Shows the single method whose id is in the route, with further sections that depend on its type.
 * One call of useContraceptionMethodDetail loads and derives everything, and its result goes whole
 * to both sections, so they share the same queries and the same saving flag. Without a found
 * method both type flags are false, so neither section appears before the card does.
 */
import type { ContraceptionMethod } from '@ambrel/api-client';
import { formatDisplayDate } from '@ambrel/domain';
import { View } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  Badge,
  Card,
  ErrorRetry,
  IconButton,
  ScreenContainer,
  ScreenHeader,
  SkeletonCard,
  Text,
  useTheme,
} from '@/ui';
import { AdherenceSection } from './AdherenceSection';
import { EventsSection } from './EventsSection';
import { useContraceptionMethodDetail } from './useContraceptionMethodDetail';

/** One method, in use or past: what happened to it, or how regularly she took it. */
export function ContraceptionMethodDetailScreen() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { spacing } = useTheme().theme;
  const detail = useContraceptionMethodDetail();
  const { method, isLoading, refetch, isEventTracked, isDailyIntake, handleEdit } = detail;

  // The pencil works before the method has loaded, because handleEdit needs only the id from the
  // route. The title is a general one until the type is known.
  const header = (
    <ScreenHeader
      title={method ? te(`contraception.${method.type}`) : t('contraception.manage.title')}
      backLabel={t('common.close')}
      action={
        <IconButton icon="pencil" accessibilityLabel={t('contraception.manage.edit')} onPress={handleEdit} />
      }
    />
  );
  // The error covers two cases: the list could not be loaded, or it came without this id.
  // Adherence asks for an active method as well, since it counts the latest days and would say
  // little about a pill she stopped long ago.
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
          <AdherenceSection {...detail} />
        </AnimatedSection>
      )}
    </ScreenContainer>
  );
}

function MethodCard({ method }: { method: ContraceptionMethod }) {
  const { t, locale } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { isActive, product, startDate, notes } = method;
  // A null value leaves out its row, label included; the form stores a blank product or blank
  // notes as null. The labels serve as keys below, so they have to differ from each other.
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
