import { PregnancyRisk } from '@ambrel/domain';
import type { ReactElement } from 'react';

import { QuestSummaryCard } from '@/features/activity';
import { RelatedArticles } from '@/features/articles';
import { MedicationReminders } from '@/features/medications';
import { PartnerOverviewCards, PartnerPregnancyCards, PartnerSupportTipCard } from '@/features/partners';
import { MbtiCard } from '@/features/personality';
import {
  BabyProfileCard,
  BumpPhotoCard,
  DueDateCard,
  FetalSizeCard,
  MoodCheckCard,
  PregnancyArticlesCard,
  PregnancyChecklistCard,
  PregnancyToolsCard,
  PregnancyWeekCard,
  RecoveryProgressCard,
  WeightChartCard,
  WeightCorridorCard,
} from '@/features/pregnancy';
import { CycleCharts } from '@/features/trends';
import { Card, ErrorRetry, type PlaceProps, type ReaderStops, type Theme } from '@/ui';
import { CycleCard } from './cycle/CycleCard';
import { CyclePlaceholder } from './cycle/CyclePlaceholder';
import { PeriodCheckCard } from './cycle/PeriodCheckCard';
import { PeriodQuestionPlaceholder } from './cycle/PeriodQuestionPlaceholder';
import { PeriodStartedCard } from './cycle/PeriodStartedCard';
import { PredictionCard } from './cycle/PredictionCard';
import { PredictionPlaceholder } from './cycle/PredictionPlaceholder';
import { ReturnToCycleCard } from './cycle/ReturnToCycleCard';
import { DiscoveryCard } from './discovery/DiscoveryCard';
import { FeatureDiscoveryCard } from './discovery/FeatureDiscoveryCard';
import { InsightCard } from './InsightCard';
import { LogButton } from './LogButton';
import type { TodayFeatures } from './useTodayFeatures';
import type { useTodayContent } from './useTodayContent';

export type Today = ReturnType<typeof useTodayContent> & {
  features: TodayFeatures;
  theme: Theme;
  reader: ReaderStops;
};

/**
 * An entry is one place in the column of the Today tab. The order of the table is the order on the screen. `isFor` says
 * who has the place, by role and by the features that are switched on. Whether the card has anything to say there is the
 * card's own business: it loads its records itself, shows a skeleton meanwhile, and renders nothing when it has none. Each
 * place enters 50 ms after the one above it, whether its card renders or not.
 */
export interface TodayCard extends Pick<PlaceProps, 'isSeldom' | 'isMixed'> {
  key: string;
  isFor: (today: Today) => boolean;
  isPartial?: (today: Today) => boolean;
  render: (today: Today) => ReactElement;
}

const isPregnant = (today: Today) => today.isPregnant;
const isPostpartum = (today: Today) => today.isPostpartum;
const tracksCycle = (today: Today) => today.isFemaleNotPregnant;
const isNotMale = (today: Today) => !today.isMale;

export const TODAY_CARDS: TodayCard[] = [
  {
    key: 'periodStarted',
    isFor: (today) => today.showStartCycleButton,
    render: (today) => (
      <PeriodStartedCard isLoading={today.isIncomplete} onPress={today.handleOpenStartCycleModal} />
    ),
  },
  {
    key: 'periodCheck',
    isFor: (today) => today.showPeriodCheck,
    render: renderPeriodCheckCard,
  },
  { key: 'failed', isFor: (today) => today.hasFailed, render: renderFailure },
  {
    key: 'cycle',
    isMixed: true,
    isPartial: (today) => today.isIncomplete, // her phase and the risk may be still to come
    isFor: (today) => !!today.currentCycle || today.isIncomplete,
    render: renderCycleCard,
  },
  {
    key: 'prediction',
    isFor: (today) => !!today.prediction || today.isPredictionLoading,
    render: renderPredictionCard,
  },

  { key: 'pregnancyWeek', isFor: isPregnant, render: () => <PregnancyWeekCard /> },
  { key: 'dueDate', isFor: isPregnant, render: () => <DueDateCard /> },
  { key: 'fetalSize', isFor: isPregnant, render: () => <FetalSizeCard /> },
  { key: 'weightChart', isFor: isPregnant, render: () => <WeightChartCard /> },
  { key: 'pregnancyChecklist', isFor: isPregnant, render: () => <PregnancyChecklistCard /> },
  { key: 'weightCorridor', isFor: isPregnant, render: () => <WeightCorridorCard /> },
  { key: 'bumpPhoto', isFor: isPregnant, render: () => <BumpPhotoCard /> },
  { key: 'pregnancyTools', isFor: isPregnant, render: () => <PregnancyToolsCard /> },
  { key: 'pregnancyArticles', isFor: isPregnant, render: () => <PregnancyArticlesCard /> },

  { key: 'returnToCycle', isFor: isPostpartum, render: () => <ReturnToCycleCard /> },
  { key: 'babyProfile', isFor: isPostpartum, render: () => <BabyProfileCard /> },
  { key: 'recoveryProgress', isFor: isPostpartum, render: () => <RecoveryProgressCard /> },
  { key: 'moodCheck', isFor: isPostpartum, render: () => <MoodCheckCard /> },

  // A man opens the app for the women he follows. Everyone else finds them at the end.
  {
    key: 'partnersFirst',
    isMixed: true,
    isFor: ({ features, isMale }) => features.PARTNERS && isMale,
    render: () => <PartnerOverviewCards />,
  },
  {
    key: 'partnerSupportTip',
    isFor: ({ features, isMale }) => features.PARTNERS && isMale,
    render: () => <PartnerSupportTipCard />,
  },
  {
    key: 'partnerPregnancies',
    isSeldom: true,
    isFor: ({ features }) => features.PARTNERS,
    render: () => <PartnerPregnancyCards />,
  },

  { key: 'insight', isFor: ({ features }) => features.INSIGHTS, render: () => <InsightCard /> },
  { key: 'personalityType', isFor: ({ features }) => features.ESOTERIC, render: () => <MbtiCard /> },
  {
    key: 'quests',
    isFor: ({ features, isMale }) => features.GAMIFICATION && !isMale,
    render: () => <QuestSummaryCard />,
  },
  { key: 'medications', isMixed: true, isFor: isNotMale, render: () => <MedicationReminders /> },
  {
    key: 'log',
    isFor: isNotMale,
    render: (today) => <LogButton isLogged={!!today.todayLog} onPress={today.handleLogToday} />,
  },
  { key: 'cycleCharts', isFor: tracksCycle, render: () => <CycleCharts /> },
  { key: 'relatedArticles', isFor: ({ features }) => features.ARTICLES, render: () => <RelatedArticles /> },
  { key: 'discovery', isFor: ({ features }) => features.ESOTERIC, render: () => <DiscoveryCard /> },
  { key: 'featureDiscovery', isFor: () => true, render: () => <FeatureDiscoveryCard /> },
  {
    key: 'partnersLast',
    isMixed: true,
    isSeldom: true,
    isFor: ({ features, isMale }) => features.PARTNERS && !isMale,
    render: () => <PartnerOverviewCards />,
  },
];

function renderPeriodCheckCard({ isIncomplete, hasBledYesterday, handleDismissPeriodCheck, reader }: Today) {
  if (isIncomplete) return <PeriodQuestionPlaceholder />;
  return (
    <PeriodCheckCard
      hasBledYesterday={hasBledYesterday}
      onDismiss={handleDismissPeriodCheck}
      reader={reader}
    />
  );
}

/** Of her cycle, or of what she has logged today. */
function renderFailure({ refetch }: Today) {
  return (
    <Card>
      <ErrorRetry compact onRetry={refetch} />
    </Card>
  );
}

function renderCycleCard({ currentCycle, todayCalendarDay, dayOfCycle, isTrying, theme, reader }: Today) {
  if (!currentCycle) return <CyclePlaceholder />;
  return (
    <CycleCard
      focus={reader.at('cycle')}
      cycle={currentCycle}
      dayOfCycle={dayOfCycle}
      predictedPhase={todayCalendarDay?.phase ?? null}
      phaseConfidence={todayCalendarDay?.confidence ?? 0}
      pregnancyRisk={todayCalendarDay?.pregnancyRisk ?? PregnancyRisk.NONE}
      isTrying={isTrying}
      theme={theme}
    />
  );
}

function renderPredictionCard({ prediction, hideFertileWindow, theme }: Today) {
  if (!prediction) return <PredictionPlaceholder />;
  return <PredictionCard prediction={prediction} hideFertileWindow={hideFertileWindow} theme={theme} />;
}
