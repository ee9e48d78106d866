/*
 * Puts one medication on the screen from what useMedicationDetail returns. The hook is called
 * once, at the top, and its result goes down to the sections as detail; a second call in a section
 * would have its own sheet and saving state, apart from the rest. Presses run the other way,
 * through the handlers in detail. The sheet for past days sits beside the history and not inside
 * it, so the button in the history only has to flip isBackfillOpen.
 */
import { medicationName, useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  Badge,
  Button,
  Card,
  ErrorRetry,
  IconButton,
  LabelValueRow,
  Row,
  ScreenContainer,
  ScreenHeader,
  Skeleton,
  SkeletonCard,
  Stack,
  Text,
  useTheme,
} from '@/ui';
import { AdherenceCard } from './AdherenceCard';
import { BackfillSheet } from './BackfillSheet';
import { IntakeHistorySection } from './IntakeHistorySection';
import { nextInjection } from './medicationFacts';
import { QuickActionsCard } from './QuickActionsCard';
import { useMedicationDetail } from './useMedicationDetail';

/** One medication: what to do about it today, how she gets along with it, and its end. */
export function MedicationDetailScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const detail = useMedicationDetail();
  const { medication, isLoading, refetch } = detail;

  // Built outside the branches below, so it stands during loading and after a failure too, with a
  // general title until the name is known.
  const header = (
    <ScreenHeader
      title={medication ? medicationName(medication.name, t) : t('medications.detail.title')}
      action={<IconButton icon="pencil" accessibilityLabel={t('common.edit')} onPress={detail.handleEdit} />}
    />
  );
  // isLoading comes first because it also covers the intakes: a medication that has arrived still
  // waits for them, so takenToday isn't drawn too early. With neither loading nor a medication,
  // the retry asks for the medication again.
  return (
    <ScreenContainer header={header} style={{ gap: spacing.lg }}>
      {isLoading ? (
        <LoadingSkeleton />
      ) : medication ? (
        <MedicationSections medication={medication} detail={detail} />
      ) : (
        <ErrorRetry onRetry={refetch} />
      )}
    </ScreenContainer>
  );
}

/**
 * Follows the hook by itself: a field added there is known here without a second declaration.
 */
type Detail = ReturnType<typeof useMedicationDetail>;

interface MedicationSectionsProps {
  /**
   * Passed beside detail because the screen's check for undefined doesn't carry over into the type
   * of detail.
   */
  medication: NonNullable<Detail['medication']>;
  detail: Detail;
}

function MedicationSections({ medication, detail }: MedicationSectionsProps) {
  const { t, locale } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { id, isActive, category } = medication;
  // The delays rise by 50 from section to section, so that they enter from top to bottom. Without
  // isActive the quick action is left out, but the history and the sheet for past days remain.
  return (
    <>
      <AnimatedSection style={{ flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm }}>
        <Badge
          variant={isActive ? 'success' : 'default'}
          label={t(isActive ? 'medications.status.active' : 'medications.status.archived')}
        />
        <Badge label={t(`medications.cat.${category}`)} />
      </AnimatedSection>
      {isActive &&
        !detail.history.onRetry && ( // or she would be asked for a dose that she may have taken
          <AnimatedSection delay={50}>
            <QuickActionsCard
              subcategory={medication.subcategory}
              takenToday={detail.takenToday}
              isMarkingTaken={detail.isMarkingTaken}
              onMarkTaken={detail.handleMarkTaken}
            />
          </AnimatedSection>
        )}
      <AdherenceCard medicationId={id} />
      <AnimatedSection delay={100}>
        <InfoCard facts={detail.facts} nextInjection={nextInjection({ medication, locale })} />
      </AnimatedSection>
      <AnimatedSection delay={150}>
        <LifecycleSection isActive={isActive} detail={detail} />
      </AnimatedSection>
      <AnimatedSection delay={200}>
        <IntakeHistorySection
          {...detail.history}
          onBackfill={detail.openBackfill}
          onEditIntake={detail.handleEditIntake}
        />
      </AnimatedSection>
      <BackfillSheet
        medicationId={id}
        visible={detail.isBackfillOpen}
        onClose={detail.closeBackfill}
        onSuccess={detail.handleBackfillSuccess}
      />
    </>
  );
}

/**
 * The prop is renamed to next so that it doesn't hide the imported function of the same name.
 * Labels serve as keys, so two facts must not share one.
 */
function InfoCard({ facts, nextInjection: next }: { facts: Detail['facts']; nextInjection: string | null }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.md }}>
      {facts.map(({ label, value }) => (
        <LabelValueRow key={label} label={label} value={value} />
      ))}
      {next && <Text variant="caption">{t('medications.detail.nextInjection', { date: next })}</Text>}
    </Card>
  );
}

/**
 * Pausing and archiving share one isUpdating, so both buttons show the load whichever was pressed.
 */
function LifecycleSection({ isActive, detail }: { isActive: boolean; detail: Detail }) {
  const { t } = useI18nContext();
  const { isUpdating: loading, handlePause, handleArchive, handleReactivate } = detail;
  // Without isActive there is nothing to pause or archive, so taking it up again is the only
  // button.
  if (!isActive) {
    return (
      <Button
        title={t('medications.lifecycle.reactivate')}
        variant="outline"
        loading={loading}
        onPress={handleReactivate}
      />
    );
  }
  return (
    <Stack gap="sm">
      <Button
        title={t('medications.lifecycle.pause')}
        variant="outline"
        loading={loading}
        onPress={handlePause}
      />
      <Button
        title={t('medications.lifecycle.archive')}
        variant="danger"
        loading={loading}
        onPress={handleArchive}
      />
    </Stack>
  );
}

/**
 * Follows the rough order of the loaded page, two badges, then cards and a button, so that less
 * jumps when the sections take its place.
 */
function LoadingSkeleton() {
  const { borderRadius } = useTheme().theme;
  return (
    <>
      <Row gap="sm" align="stretch">
        <Skeleton width={64} height={24} borderRadius={borderRadius.sm} />
        <Skeleton width={96} height={24} borderRadius={borderRadius.sm} />
      </Row>
      <Card>
        <Skeleton height={48} borderRadius={borderRadius.md} />
      </Card>
      <SkeletonCard />
      <Skeleton height={48} borderRadius={borderRadius.md} />
      <SkeletonCard />
    </>
  );
}
