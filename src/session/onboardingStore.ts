import type {
  AppMode,
  ContraceptionMethodType,
  Gender,
  MedicalCondition,
  NotificationType,
  UserGoal,
} from '@ambrel/domain';
import { create } from 'zustand';

/** What a new user has answered so far. A field is absent until its screen sets it. */
export interface OnboardingAnswers {
  gender?: Gender;
  goal?: UserGoal;
  appMode?: AppMode;
  bleedingDays?: string[];
  lastPeriodStart?: string;
  typicalCycleLength?: number;
  typicalPeriodLength?: number;
  pastCycles?: { startDate: string; periodLength: number }[];
  medicalConditions?: MedicalCondition[];
  currentContraception?: ContraceptionMethodType;
  hormonalProduct?: string;
  mutedNotificationTypes?: NotificationType[];
  birthDate?: string;
}

interface OnboardingState {
  data: OnboardingAnswers;
  /** The method whose medication exists already, so that going back and forth doesn't create it twice. */
  contraceptionMedicationCreatedFor: string | null;
  setField: <Name extends keyof OnboardingAnswers>(name: Name, value: OnboardingAnswers[Name]) => void;
  setContraceptionMedicationCreatedFor: (method: string) => void;
  reset: () => void;
}

export const useOnboardingStore = create<OnboardingState>((set) => ({
  data: {},
  contraceptionMedicationCreatedFor: null,
  setField: (name, value) => set(({ data }) => ({ data: { ...data, [name]: value } })),
  setContraceptionMedicationCreatedFor: (method) => set({ contraceptionMedicationCreatedFor: method }),
  reset: () => set({ data: {}, contraceptionMedicationCreatedFor: null }),
}));
