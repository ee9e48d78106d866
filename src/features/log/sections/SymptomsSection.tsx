import { LogOptionCategory, SYMPTOM_CATEGORIES, SymptomCategory } from '@ambrel/domain';
import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { useRole } from '@/session';
import { Glyph, SelectableTile, Text, useTheme } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { ManageOptionsSheet } from '../options/ManageOptionsSheet';
import { useLogChoices, type LogChoice } from '../options/useLogChoices';
import { EntrySlider } from './EntrySlider';
import { halfOfRow, TileGrid } from './TileGrid';
import { useEntryTaps } from './useEntryTaps';

export function SymptomsSection() {
  const { t } = useI18nContext();
  const symptoms = useLogFormValue((form) => form.symptoms);
  const { toggleSymptom, setSymptomSeverity } = useLogFormFields();
  const { choices, labelOf } = useLogChoices(LogOptionCategory.SYMPTOM);
  const { opened, handlePress, handleLongPress } = useEntryTaps({ chosen: symptoms, toggle: toggleSymptom });
  const { isPregnant } = useRole();
  const [isSheetOpen, setIsSheetOpen] = useState(false);

  const countOf = (slugs: readonly string[]) => slugs.filter((slug) => symptoms.has(slug)).length;
  const own = choices.filter(({ isCustom }) => isCustom);

  const renderTile = ({ slug, label }: LogChoice) => (
    <SelectableTile
      key={slug}
      label={label}
      selected={symptoms.has(slug)}
      accessibilityHint={t('log.detailsExpander')}
      onPress={() => handlePress(slug)}
      onLongPress={() => handleLongPress(slug)}
      longPressLabel={symptoms.has(slug) ? t('common.remove') : undefined}
      style={halfOfRow}
    />
  );

  return (
    <>
      <View>
        {SYMPTOM_CATEGORIES.map(({ category, symptoms: slugs }) => {
          if (category === SymptomCategory.PREGNANCY && !isPregnant) return null;
          const count = countOf(slugs);
          return (
            <SymptomGroup
              key={category}
              title={t(`log.symptomCategory.${category}`)}
              count={count}
              startsOpen={count > 0}>
              {slugs.flatMap((slug) => choices.filter((choice) => choice.slug === slug)).map(renderTile)}
            </SymptomGroup>
          );
        })}
        <SymptomGroup
          title={t('log.symptomCategory.CUSTOM')}
          count={countOf(own.map(({ slug }) => slug))}
          startsOpen={false}>
          {own.map(renderTile)}
          <SelectableTile
            label={t('logOptions.add')}
            iconName="add"
            selected={false}
            onPress={() => setIsSheetOpen(true)}
            style={halfOfRow}
          />
        </SymptomGroup>
      </View>
      {opened && (
        <EntrySlider
          label={labelOf(opened)}
          value={symptoms.get(opened)!}
          onChange={(severity) => setSymptomSeverity({ type: opened, severity })}
        />
      )}
      <ManageOptionsSheet
        category={LogOptionCategory.SYMPTOM}
        visible={isSheetOpen}
        onClose={() => setIsSheetOpen(false)}
      />
    </>
  );
}

interface SymptomGroupProps {
  title: string;
  count: number;
  /** As it is first rendered. Afterwards only her taps open and close it. */
  startsOpen: boolean;
  children: ReactNode;
}

function SymptomGroup({ title, count, startsOpen, children }: SymptomGroupProps) {
  const { colors, spacing, typography } = useTheme().theme;
  const [isOpen, setIsOpen] = useState(startsOpen);
  return (
    <View>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
        style={styles.header}>
        <Text
          variant="caption"
          color="text"
          style={[styles.title, { fontFamily: typography.fontFamilyBold, fontWeight: '700' }]}>
          {count > 0 ? `${title} (${count})` : title}
        </Text>
        <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={colors.textSecondary} />
      </Pressable>
      {isOpen && (
        <View style={{ paddingTop: spacing.xs, paddingBottom: spacing.sm }}>
          <TileGrid>{children}</TileGrid>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 48, flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
});
