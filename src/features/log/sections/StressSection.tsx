import { LogOptionCategory } from '@ambrel/domain';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { Chip, ChoiceChips, roomyChip, Row } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { ManageOptionsSheet } from '../options/ManageOptionsSheet';
import { useLogChoices } from '../options/useLogChoices';

const LEVELS = [1, 2, 3, 4, 5];

export function StressSection() {
  const level = useLogFormValue((form) => form.stressLevel);
  const tags = useLogFormValue((form) => form.stressTags);
  const { setStress } = useLogFormFields();

  return (
    <>
      <ChoiceChips
        choices={LEVELS}
        selected={level}
        labelOf={String}
        onPress={(tapped) => setStress({ level: tapped === level ? null : tapped, tags })}
      />
      {level !== null && <Causes chosen={tags} onChange={(changed) => setStress({ level, tags: changed })} />}
    </>
  );
}

function Causes({ chosen, onChange }: { chosen: string[]; onChange: (tags: string[]) => void }) {
  const { t } = useI18nContext();
  const { choices } = useLogChoices(LogOptionCategory.STRESS);
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const toggle = (slug: string) =>
    onChange(chosen.includes(slug) ? chosen.filter((tag) => tag !== slug) : [...chosen, slug]);

  return (
    <Row gap="sm" wrap>
      {choices.map(({ slug, label }) => (
        <Chip
          key={slug}
          label={label}
          selected={chosen.includes(slug)}
          onPress={() => toggle(slug)}
          style={roomyChip}
        />
      ))}
      <Chip
        label={t('logOptions.add')}
        icon="add"
        selected={false}
        onPress={() => setIsSheetOpen(true)}
        style={roomyChip}
      />
      <ManageOptionsSheet
        category={LogOptionCategory.STRESS}
        visible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
      />
    </Row>
  );
}
