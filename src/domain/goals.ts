/*
 * Keeps one table that gives each goal its wording and tone for the fertile window, its default
 * for protection, and its dashboard cards and charts. A goal is the key, so a lookup needs neither
 * a search nor a fallback. The table only holds data: cards and charts are names that other code
 * has to turn into something on the screen.
 */
import { UserGoal } from './enums/account';

export interface GoalConfig {
  /**
   * Repeats the key, so that a config handed on alone still tells its goal. The compiler doesn't
   * compare the two.
   */
  goal: UserGoal;
  /** Empty where the goal has no fertile window. */
  fertileWindowLabel: string;
  /**
   * Goals without a window are 'neutral' too, so the tone doesn't tell whether there is one.
   */
  fertileWindowSentiment: 'warning' | 'positive' | 'neutral';
  defaultProtectionEnabled: boolean;
  /**
   * Plain texts: the compiler doesn't notice a misspelt name.
   */
  dashboardCards: readonly string[];
  /**
   * May be empty, as for PREGNANT and POSTPARTUM.
   */
  emphasizedCharts: readonly string[];
}

/**
 * The Record type demands an entry for every UserGoal, so a new goal doesn't compile until it has
 * one here. Readonly binds the compiler alone; at run time all readers share these objects.
 */
export const GOAL_CONFIGS: Readonly<Record<UserGoal, Readonly<GoalConfig>>> = {
  [UserGoal.CONTRACEPTION]: {
    goal: UserGoal.CONTRACEPTION,
    fertileWindowLabel: 'High risk',
    fertileWindowSentiment: 'warning',
    defaultProtectionEnabled: true,
    dashboardCards: ['cycle-overview', 'fertile-window', 'protection-reminder', 'next-period'],
    emphasizedCharts: ['cycle-regularity', 'protection-usage'],
  },
  [UserGoal.PREGNANCY]: {
    goal: UserGoal.PREGNANCY,
    fertileWindowLabel: 'Best chance',
    fertileWindowSentiment: 'positive',
    defaultProtectionEnabled: false,
    dashboardCards: ['cycle-overview', 'fertile-window', 'ovulation-countdown', 'next-period'],
    emphasizedCharts: ['cycle-regularity', 'temperature', 'ovulation-tracking'],
  },
  [UserGoal.TRACKING]: {
    goal: UserGoal.TRACKING,
    fertileWindowLabel: 'Fertile window',
    fertileWindowSentiment: 'neutral',
    defaultProtectionEnabled: false,
    dashboardCards: ['cycle-overview', 'cycle-day', 'phase-info', 'next-period'],
    emphasizedCharts: ['cycle-regularity', 'cycle-length-history'],
  },
  [UserGoal.PREGNANT]: {
    goal: UserGoal.PREGNANT,
    fertileWindowLabel: '',
    fertileWindowSentiment: 'neutral',
    defaultProtectionEnabled: false,
    dashboardCards: ['pregnancy-week', 'due-date-countdown', 'fetal-size'],
    emphasizedCharts: [],
  },
  [UserGoal.POSTPARTUM]: {
    goal: UserGoal.POSTPARTUM,
    fertileWindowLabel: '',
    fertileWindowSentiment: 'neutral',
    defaultProtectionEnabled: false,
    dashboardCards: ['baby-profile', 'recovery-progress', 'mood-check'],
    emphasizedCharts: [],
  },
  [UserGoal.PERIMENOPAUSE]: {
    goal: UserGoal.PERIMENOPAUSE,
    fertileWindowLabel: 'Possible fertile days',
    fertileWindowSentiment: 'neutral',
    defaultProtectionEnabled: false,
    dashboardCards: ['cycle-overview', 'irregular-pattern', 'symptom-trends', 'next-period'],
    emphasizedCharts: ['cycle-length-history', 'symptom-frequency'],
  },
};
