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
import type { Theme } from '@/ui';
import { CycleCard } from './cycle/CycleCard';
import { PeriodCheckCard } from './cycle/PeriodCheckCard';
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

export type Today = ReturnType<typeof useTodayContent> & { features: TodayFeatures; theme: Theme };

/**
 * An entry is one place in the column of the Today tab. The order of the table is the order on the screen. `isFor` says
 * who has the place, by role and by the features that are switched on. Whether the card has anything to say there is the
 * card's own business: it loads its records itself and draws nothing while it has none. Each place enters 50 ms after
 * the one above it, whether its card draws or not.
 */
export interface TodayCard {
  key: string;
  isFor: (today: Today) => boolean;
  draw: (today: Today) => ReactElement;
}

const isPregnant = (today: Today) => today.isPregnant;
const isPostpartum = (today: Today) => today.isPostpartum;
const tracksCycle = (today: Today) => today.isFemaleNotPregnant;
const isNotMale = (today: Today) => !today.isMale;

export const TODAY_CARDS: TodayCard[] = [
  {
    key: 'periodStarted',
    isFor: (today) => today.showStartCycleButton,
    draw: (today) => <PeriodStartedCard onPress={today.handleOpenStartCycleModal} />,
  },
  {
    key: 'periodCheck',
    isFor: (today) => today.showPeriodCheck,
    draw: ({ hasBledYesterday, handleDismissPeriodCheck }) => (
      <PeriodCheckCard hasBledYesterday={hasBledYesterday} onDismiss={handleDismissPeriodCheck} />
    ),
  },
  { key: 'cycle', isFor: (today) => !!today.currentCycle, draw: drawCycleCard },
  {
    key: 'prediction',
    isFor: (today) => !!today.prediction || today.isPredictionLoading,
    draw: drawPredictionCard,
  },

  { key: 'pregnancyWeek', isFor: isPregnant, draw: () => <PregnancyWeekCard /> },
  { key: 'dueDate', isFor: isPregnant, draw: () => <DueDateCard /> },
  { key: 'fetalSize', isFor: isPregnant, draw: () => <FetalSizeCard /> },
  { key: 'weightChart', isFor: isPregnant, draw: () => <WeightChartCard /> },
  { key: 'pregnancyChecklist', isFor: isPregnant, draw: () => <PregnancyChecklistCard /> },
  { key: 'weightCorridor', isFor: isPregnant, draw: () => <WeightCorridorCard /> },
  { key: 'bumpPhoto', isFor: isPregnant, draw: () => <BumpPhotoCard /> },
  { key: 'pregnancyTools', isFor: isPregnant, draw: () => <PregnancyToolsCard /> },
  { key: 'pregnancyArticles', isFor: isPregnant, draw: () => <PregnancyArticlesCard /> },

  { key: 'returnToCycle', isFor: isPostpartum, draw: () => <ReturnToCycleCard /> },
  { key: 'babyProfile', isFor: isPostpartum, draw: () => <BabyProfileCard /> },
  { key: 'recoveryProgress', isFor: isPostpartum, draw: () => <RecoveryProgressCard /> },
  { key: 'moodCheck', isFor: isPostpartum, draw: () => <MoodCheckCard /> },

  // A man opens the app for the women he follows. Everyone else finds them at the end.
  {
    key: 'partnersFirst',
    isFor: ({ features, isMale }) => features.PARTNERS && isMale,
    draw: () => <PartnerOverviewCards />,
  },
  {
    key: 'partnerSupportTip',
    isFor: ({ features, isMale }) => features.PARTNERS && isMale,
    draw: () => <PartnerSupportTipCard />,
  },
  {
    key: 'partnerPregnancies',
    isFor: ({ features }) => features.PARTNERS,
    draw: () => <PartnerPregnancyCards />,
  },

  { key: 'insight', isFor: ({ features }) => features.INSIGHTS, draw: () => <InsightCard /> },
  { key: 'personalityType', isFor: ({ features }) => features.ESOTERIC, draw: () => <MbtiCard /> },
  {
    key: 'quests',
    isFor: ({ features, isMale }) => features.GAMIFICATION && !isMale,
    draw: () => <QuestSummaryCard />,
  },
  { key: 'medications', isFor: isNotMale, draw: () => <MedicationReminders /> },
  {
    key: 'log',
    isFor: isNotMale,
    draw: (today) => <LogButton isLogged={!!today.todayLog} onPress={today.handleLogToday} />,
  },
  { key: 'cycleCharts', isFor: tracksCycle, draw: () => <CycleCharts /> },
  { key: 'relatedArticles', isFor: ({ features }) => features.ARTICLES, draw: () => <RelatedArticles /> },
  { key: 'discovery', isFor: ({ features }) => features.ESOTERIC, draw: () => <DiscoveryCard /> },
  { key: 'featureDiscovery', isFor: () => true, draw: () => <FeatureDiscoveryCard /> },
  {
    key: 'partnersLast',
    isFor: ({ features, isMale }) => features.PARTNERS && !isMale,
    draw: () => <PartnerOverviewCards />,
  },
];

function drawCycleCard({ currentCycle, todayCalendarDay, dayOfCycle, user, theme }: Today) {
  return (
    <CycleCard
      cycle={currentCycle!}
      dayOfCycle={dayOfCycle}
      predictedPhase={todayCalendarDay?.phase ?? null}
      phaseConfidence={todayCalendarDay?.confidence ?? 0}
      pregnancyRisk={todayCalendarDay?.pregnancyRisk ?? PregnancyRisk.NONE}
      goal={user?.goal ?? undefined}
      theme={theme}
    />
  );
}

function drawPredictionCard({ prediction, hideFertileWindow, theme }: Today) {
  if (!prediction) return <PredictionPlaceholder />;
  return <PredictionCard prediction={prediction} hideFertileWindow={hideFertileWindow} theme={theme} />;
}
