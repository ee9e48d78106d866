import type { LogFieldName } from '@ambrel/domain';
import type { ComponentType } from 'react';

import { BleedingSection } from './BleedingSection';
import { CervixSection } from './CervixSection';
import { CervicalMucusSection, FetalMovementSection, NauseaSection, SwellingSection } from './choiceSections';
import { ContraceptionIntakeSection } from './ContraceptionIntakeSection';
import { EmergencyContraceptionSection } from './emergency-contraception/EmergencyContraceptionSection';
import { BloodPressureSection, TemperatureSection, WeightSection } from './measurementSections';
import { MoodsSection } from './MoodsSection';
import { NotesSection } from './NotesSection';
import { SexualActivitySection } from './sexual-activity/SexualActivitySection';
import { StressSection } from './StressSection';
import { SymptomsSection } from './SymptomsSection';
import { TestPhotoSection } from './test-photos/TestPhotoSection';

/** What the form draws for an open field. A section takes no props: it reads and changes the day through the form. */
export const LOG_SECTIONS: Partial<Record<LogFieldName, ComponentType>> = {
  BLEEDING: BleedingSection,
  TEMPERATURE: TemperatureSection,
  CERVICAL_MUCUS: CervicalMucusSection,
  CERVIX: CervixSection,
  SYMPTOMS: SymptomsSection,
  MOODS: MoodsSection,
  SEXUAL_ACTIVITY: SexualActivitySection,
  STRESS: StressSection,
  TEST_PHOTO: TestPhotoSection,
  NOTES: NotesSection,
  CONTRACEPTION_INTAKE: ContraceptionIntakeSection,
  EMERGENCY_CONTRACEPTION: EmergencyContraceptionSection,
  WEIGHT: WeightSection,
  BLOOD_PRESSURE: BloodPressureSection,
  SWELLING: SwellingSection,
  NAUSEA: NauseaSection,
  FETAL_MOVEMENT: FetalMovementSection,
};
