import { UserGoal } from '@ambrel/domain';
import { Fragment } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, ChoiceChips, ForwardChevron, Glyph, Stack, Text, useTheme, type IconName } from '@/ui';
import { PregnancyWizard } from '../wizard/PregnancyWizard';
import { EndPregnancySheet } from './EndPregnancySheet';
import { PregnancyEditSheet } from './PregnancyEditSheet';
import { useGoalSection } from './useGoalSection';

interface GoalSectionProps {
  /** For a place inside a `ListGroup`: without a card of its own, and with the margins of a row. */
  bare?: boolean;
}

/** What she uses the app for, and the way into a pregnancy and out of it. */
export function GoalSection({ bare = false }: GoalSectionProps) {
  const { spacing } = useTheme().theme;
  const section = useGoalSection();
  const { sheet, handleCloseSheet } = section;
  const content = (
    <>
      <GoalChips {...section} />
      {section.isPregnant && section.currentPregnancy !== null && <PregnancyRows {...section} />}
    </>
  );
  return (
    <>
      {bare ? (
        <Stack gap="md" style={{ paddingHorizontal: spacing.lg, paddingVertical: spacing.md }}>
          {content}
        </Stack>
      ) : (
        <Card style={{ gap: spacing.md }}>{content}</Card>
      )}
      {/* The next pregnancy must not begin with the dates of this one, nor end as it did. */}
      <Fragment key={String(section.isPregnant)}>
        <PregnancyWizard visible={sheet === 'begin'} onClose={handleCloseSheet} />
        <EndPregnancySheet visible={sheet === 'end'} onClose={handleCloseSheet} />
        <PregnancyEditSheet visible={sheet === 'edit'} onClose={handleCloseSheet} />
      </Fragment>
    </>
  );
}

type Section = ReturnType<typeof useGoalSection>;

const GOAL_LABELS = {
  [UserGoal.CONTRACEPTION]: 'onboarding.goal.contraception',
  [UserGoal.PREGNANCY]: 'onboarding.goal.pregnancy',
  [UserGoal.TRACKING]: 'onboarding.goal.tracking',
  [UserGoal.PERIMENOPAUSE]: 'onboarding.goal.perimenopause',
  [UserGoal.PREGNANT]: 'pregnancy.wizard.goalLabel',
  [UserGoal.POSTPARTUM]: 'profile.goal.postpartum',
} as const;

const GOALS = Object.keys(GOAL_LABELS) as UserGoal[];

function GoalChips({ currentGoal, isUpdating, handleGoalPress }: Section) {
  const { t } = useI18nContext();
  return (
    <ChoiceChips
      choices={GOALS.filter((goal) => goal !== UserGoal.POSTPARTUM || goal === currentGoal)}
      selected={currentGoal}
      labelOf={(goal) => t(GOAL_LABELS[goal])}
      disabled={isUpdating}
      onPress={handleGoalPress}
    />
  );
}

function PregnancyRows({ handleOpenEnd, handleOpenEdit }: Section) {
  const { t } = useI18nContext();
  return (
    <>
      <PregnancyRow
        icon="heart"
        title={t('pregnancy.wizard.activePregnancy')}
        caption={t('pregnancy.wizard.endPregnancyHint')}
        accessibilityLabel={t('pregnancy.end.title')}
        onPress={handleOpenEnd}
      />
      <PregnancyRow
        icon="pencil"
        title={t('pregnancy.edit.title')}
        caption={t('pregnancy.edit.editHint')}
        accessibilityLabel={t('pregnancy.edit.title')}
        onPress={handleOpenEdit}
      />
    </>
  );
}

interface PregnancyRowProps {
  icon: IconName;
  title: string;
  caption: string;
  accessibilityLabel: string;
  onPress: () => void;
}

function PregnancyRow({ icon, title, caption, accessibilityLabel, onPress }: PregnancyRowProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={({ pressed }) => [
        styles.row,
        {
          gap: spacing.md,
          padding: spacing.md,
          borderRadius: borderRadius.md,
          backgroundColor: `${colors.primary}14`,
        },
        pressed && styles.pressed,
      ]}>
      <Glyph name={icon} size={20} color={colors.primary} />
      <View style={styles.texts}>
        <Text style={styles.title}>{title}</Text>
        <Text variant="caption">{caption}</Text>
      </View>
      <ForwardChevron />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center' },
  texts: { flex: 1 },
  title: { fontWeight: '600' },
  pressed: { opacity: 0.6 },
});
