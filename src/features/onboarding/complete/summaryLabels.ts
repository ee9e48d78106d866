import { ContraceptionMethodType, MedicalCondition, UserGoal, type TextKey } from '@ambrel/domain';

export const GOAL_KEYS: Partial<Record<UserGoal, TextKey>> = {
  [UserGoal.CONTRACEPTION]: 'onboarding.goal.contraception',
  [UserGoal.PREGNANCY]: 'onboarding.goal.pregnancy',
  [UserGoal.TRACKING]: 'onboarding.goal.tracking',
  [UserGoal.PREGNANT]: 'onboarding.goal.pregnant',
  [UserGoal.PERIMENOPAUSE]: 'onboarding.goal.perimenopause',
};

export const METHOD_KEYS: Partial<Record<ContraceptionMethodType, TextKey>> = {
  [ContraceptionMethodType.COC]: 'onboarding.method.coc',
  [ContraceptionMethodType.POP]: 'onboarding.method.pop',
  [ContraceptionMethodType.PATCH]: 'onboarding.method.patch',
  [ContraceptionMethodType.RING]: 'onboarding.method.ring',
  [ContraceptionMethodType.IUD_HORMONAL]: 'onboarding.method.iudHormonal',
  [ContraceptionMethodType.IUD_COPPER]: 'onboarding.method.iudCopper',
  [ContraceptionMethodType.IMPLANT]: 'onboarding.method.implant',
  [ContraceptionMethodType.INJECTION]: 'onboarding.method.injection',
  [ContraceptionMethodType.CONDOM_DEFAULT]: 'onboarding.method.condom',
  [ContraceptionMethodType.FAM]: 'onboarding.method.fam',
  [ContraceptionMethodType.WITHDRAWAL]: 'onboarding.method.withdrawal',
  [ContraceptionMethodType.NONE]: 'onboarding.method.none',
};

export const CONDITION_KEYS: Record<MedicalCondition, TextKey> = {
  [MedicalCondition.PCOS]: 'onboarding.condition.pcos',
  [MedicalCondition.ENDOMETRIOSIS]: 'onboarding.condition.endometriosis',
  [MedicalCondition.IRREGULAR_CYCLES]: 'onboarding.condition.irregularCycles',
  [MedicalCondition.THYROID]: 'onboarding.condition.thyroid',
};
