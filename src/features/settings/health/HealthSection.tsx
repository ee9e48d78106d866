import { useRole } from '@/session';
import { SettingsRows, type SectionProps } from '../SettingsSection';
import { ContraceptionBlock } from './ContraceptionBlock';
import { HealthConnection } from './HealthConnection';
import { MedicationsBlock } from './MedicationsBlock';
import { RecordsBlock } from './RecordsBlock';

/** What concerns her body: the phone's own health data, her records on paper, her medications and her method. */
export function HealthSection({ bare }: SectionProps) {
  const { isMale } = useRole();
  return (
    <SettingsRows bare={bare}>
      <HealthConnection />
      <RecordsBlock />
      {!isMale && <MedicationsBlock />}
      {!isMale && <ContraceptionBlock />}
    </SettingsRows>
  );
}
