/*
 * Shows one followed partner's cycle day, phase and position bar, and what she logged today.
 * `usePartnerOverviewData` works all of it out for a partnership and a day; the components here
 * merely choose what to show. A day, phase or next period that is not known is null and its words
 * are left out, while the bar is drawn in any case once loading is over.
 */
import { partnerNameOf, type Partnership } from '@ambrel/api-client';
import { useRouter } from 'expo-router';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Card, CyclePositionBar, getPhaseColor, Text, useTheme } from '@/ui';
import { PartnerBadge, PartnerFacts } from './PartnerFacts';
import { PartnerPlaceholder } from './PartnerPlaceholder';
import { PartnerTitle } from './PartnerTitle';
import { usePartnerOverviewData, type PartnerOverview } from './usePartnerOverviewData';

interface PartnerOverviewCardProps {
  partner: Partnership;
  /**
   * Comes from the list above, so that its cards agree on the day.
   */
  today: string;
}

/** A partner's day at a glance. Opens what she shares. */
export function PartnerOverviewCard({ partner, today }: PartnerOverviewCardProps) {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const router = useRouter();
  const name = partnerNameOf(partner) ?? t('partners.unnamed');
  const overview = usePartnerOverviewData({ partnershipId: partner.id, today });
  // Stands below the hooks, which have to run in the same order on each render.
  if (overview.isLoading) return <PartnerPlaceholder />;

  const { cycleDay, cycleLength, phase, bar } = overview;
  const phaseColor = getPhaseColor({ phase, theme });
  // Either is enough to go without the 'no data' line: a day may come without a phase, and a phase
  // without a day.
  const isKnown = cycleDay !== null || phase !== null;
  return (
    <Card
      pressable
      onPress={() => router.push({ pathname: '/(app)/partner-detail', params: { id: partner.id } })}
      style={[{ gap: theme.spacing.sm }, phaseColor && { borderWidth: 1, borderColor: `${phaseColor}30` }]}>
      <PartnerTitle name={name} detail={cycleDay !== null && t('today.partnerDay', { day: cycleDay })} />
      {!isKnown && <Text variant="caption">{t('today.partnerNoData')}</Text>}
      <CyclePositionBar
        {...bar}
        accessibilityLabel={t('today.partnerHub.cycleBarA11y', {
          day: cycleDay ?? '—',
          length: cycleLength ?? '—',
        })}
      />
      {isKnown && <CycleFacts overview={overview} />}
      <LoggedToday overview={overview} />
    </Card>
  );
}

interface OverviewProps {
  overview: PartnerOverview;
}

/**
 * The phase and the two badges for today are tested apart, so one day may carry several. The next
 * period is compared with null because a plain truth test would drop a 0.
 */
function CycleFacts({ overview }: OverviewProps) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { theme } = useTheme();
  const { phase, isOvulationToday, isFertileToday, nextPeriodIn } = overview;
  const { ovulation, fertile } = theme.colors;
  return (
    <PartnerFacts>
      {phase && <PartnerBadge label={te(`phase.${phase}`)} color={getPhaseColor({ phase, theme })} />}
      {isOvulationToday && <PartnerBadge label={t('today.partnerHub.ovulationToday')} color={ovulation} />}
      {isFertileToday && <PartnerBadge label={t('today.partnerHub.fertileWindow')} color={fertile} />}
      {nextPeriodIn !== null && (
        <Text variant="caption">{t('today.partnerPeriodIn', { days: nextPeriodIn })}</Text>
      )}
    </PartnerFacts>
  );
}

function LoggedToday({ overview: { symptomsToday, moodLoggedToday } }: OverviewProps) {
  const { t } = useI18nContext();
  // An empty row would still take up the card's gap. Further down the count is compared with 0,
  // since a bare 0 would be rendered outside of a `Text`, which React Native does not allow.
  if (symptomsToday === 0 && !moodLoggedToday) return null;
  return (
    <PartnerFacts>
      {symptomsToday > 0 && (
        <Text variant="caption">{t('today.partnerHub.symptomsToday', { count: symptomsToday })}</Text>
      )}
      {moodLoggedToday && <Text variant="caption">{t('today.partnerHub.moodToday')}</Text>}
    </PartnerFacts>
  );
}
