import { TODAY_CARDS, type Today } from './todayCards';

const ON = { INSIGHTS: true, ESOTERIC: true, GAMIFICATION: true, PARTNERS: true, ARTICLES: true };
const OFF = { INSIGHTS: false, ESOTERIC: false, GAMIFICATION: false, PARTNERS: false, ARTICLES: false };
const PREGNANCY =
  'pregnancyWeek dueDate fetalSize weightChart pregnancyChecklist weightCorridor bumpPhoto pregnancyTools pregnancyArticles';
const FOR_MEN = 'partnersFirst partnerSupportTip partnerPregnancies insight personalityType relatedArticles';

it.each<[string, object, string]>([
  [
    'a woman who tracks her cycle',
    { isFemaleNotPregnant: true, currentCycle: {}, prediction: {}, features: ON },
    'cycle prediction partnerPregnancies insight personalityType quests medications log cycleCharts relatedArticles discovery featureDiscovery partnersLast',
  ],
  [
    'a woman around her period',
    {
      isFemaleNotPregnant: true,
      currentCycle: {},
      showStartCycleButton: true,
      showPeriodCheck: true,
      features: OFF,
    },
    'periodStarted periodCheck cycle medications log cycleCharts featureDiscovery',
  ],
  [
    'a pregnant woman who wants it simple',
    { isPregnant: true, features: OFF },
    `${PREGNANCY} medications log featureDiscovery`,
  ],
  [
    'a woman after birth',
    { isPostpartum: true, features: OFF },
    'returnToCycle babyProfile recoveryProgress moodCheck medications log featureDiscovery',
  ],
  ['a man', { isMale: true, features: ON }, `${FOR_MEN} discovery featureDiscovery`],
  [
    'a man who expects a child',
    { isMale: true, isPregnant: true, features: ON },
    `${PREGNANCY} ${FOR_MEN} discovery featureDiscovery`,
  ],
])('%s has these places', (_who, today, places) => {
  const shown = TODAY_CARDS.filter(({ isFor }) => isFor(today as Today));
  expect(shown.map(({ key }) => key).join(' ')).toBe(places);
});
