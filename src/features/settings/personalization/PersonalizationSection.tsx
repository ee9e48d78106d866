/*
 * Draws the birth date row and, when the esoteric feature is on, the switches and the personality
 * type below it. A failed load and data that isn't there yet are answered first, so the rows can
 * read `preferences` without a check. The hook holds the data and the toggle.
 */
import type { TextKey } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Badge, Button, ListRow, SwitchRow } from '@/ui';
import { FailedRow } from '../FailedRow';
import { RowsPlaceholder } from '../RowsPlaceholder';
import { SettingsRows, type SectionProps } from '../SettingsSection';
import { BirthDateRow } from './BirthDateRow';
import { usePersonalizationSection, type EsotericPreference } from './usePersonalizationSection';

/**
 * The order here is the order on screen. A name is both the preference that is read and the one
 * that is flipped, so it must be a field of the preferences.
 */
const SWITCHES: { name: EsotericPreference; label: TextKey }[] = [
  { name: 'esotericAstrologyEnabled', label: 'personalization.astrology' },
  { name: 'esotericNumerologyEnabled', label: 'personalization.numerology' },
  { name: 'esotericBiorhythmsEnabled', label: 'personalization.biorhythms' },
];

/** Her birth date, and the extras that live on it. */
export function PersonalizationSection({ bare }: SectionProps) {
  const { t } = useI18nContext();
  const { preferences, hasFailed, isEsotericOn, personalityType, handleToggle } = usePersonalizationSection();
  // Has to come before the check for missing data: a failed load has none either and would go on
  // showing the placeholder.
  if (hasFailed) return <FailedRow />;
  // Matches the rows to come: birth date, three switches and personality type make 5, the birth
  // date alone makes 1. Change it along with the rows.
  if (!preferences) return <RowsPlaceholder count={isEsotericOn ? 5 : 1} />;

  return (
    <SettingsRows bare={bare}>
      <BirthDateRow />
      {isEsotericOn &&
        SWITCHES.map(({ name, label }) => (
          <SwitchRow
            key={name}
            title={t(label)}
            value={preferences[name]}
            onValueChange={() => handleToggle(name)}
          />
        ))}
      {isEsotericOn && <PersonalityRow type={personalityType} />}
    </SettingsRows>
  );
}

/**
 * Without a type the row offers the test in place of the badge.
 */
function PersonalityRow({ type }: { type: string | undefined }) {
  const { t } = useI18nContext();
  const router = useRouter();
  return (
    <ListRow
      title={t('personalization.mbti')}
      trailing={
        type ? (
          <Badge label={type} style={{ alignSelf: 'center' }} />
        ) : (
          <Button
            title={t('personalization.takeTest')}
            variant="ghost"
            size="small"
            onPress={() => router.push('/(app)/mbti-test')}
            style={styles.takeTest}
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  takeTest: { marginVertical: -6, marginEnd: -12 }, // its text ends where the switches above it do
});
