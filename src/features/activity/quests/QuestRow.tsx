/*
 * Draws one quest with its icon, name, count and progress bar, and offers what can be done about
 * it. useQuestRow decides which actions there are, and useQuestAnimation turns progress and
 * completion into the moving styles. The row has two parts side by side: Facts, which may lead to
 * another screen, and a plus that logs on the spot. They are siblings because an accessible parent
 * would swallow the button inside it for a screen reader.
 */
import type { Quest } from '@ambrel/api-client';
import { QUEST_CONFIGS, QuestType } from '@ambrel/domain';
import { memo, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { medicationName, useEnumTranslation, useI18nContext } from '@/i18n';
import { ForwardChevron, Glyph, readableOn, Row, Stack, Text, type Theme } from '@/ui';
import { useQuestAnimation } from './useQuestAnimation';
import { questRatio } from './useQuestList';
import { useQuestRow } from './useQuestRow';

interface QuestRowProps {
  quest: Quest;
  theme: Theme;
  onShowMedications: () => void;
}

/** How far she is with one quest, and what she can do about it from here. */
export const QuestRow = memo(function QuestRow({ quest, theme, onShowMedications }: QuestRowProps) {
  const { t, labelled } = useI18nContext();
  const { te } = useEnumTranslation();
  // Renamed here, as medicationName is also the imported function that is called below.
  const { type, current, target, completed, medicationName: medication } = quest;
  const row = useQuestRow({ quest, onShowMedications });
  // Held at 1, so that a count past its target, such as 12.5/10, asks for no more than a full bar.
  const progress = Math.min(questRatio(quest), 1);
  const { fillStyle, rowStyle } = useQuestAnimation({ progress, completed });

  const icon = QUEST_CONFIGS[type]?.emoji; // the service may have quests that came after this version
  // Holds the medication's name or something falsy. A medication quest that comes without a name
  // falls back to the general name of its type.
  const isMedication = type === QuestType.MEDICATION_INTAKE && medication;
  const name = isMedication ? medicationName(medication, t) : te(`quest.${type}`);
  const count = `${current}/${target}`;
  // An open quest puts false in the last place, which is filtered out before joining: "Drink
  // Water, 5/8" against "Steps, 8200/8000, Done".
  const facts = [name, count, completed && t('common.success')];

  const { colors, spacing, borderRadius } = theme;
  // The chevron appears only where a press leads on and there is no plus, so that the end of the
  // row shows one sign at most.
  return (
    <Animated.View style={[styles.row, rowStyle]}>
      <Facts label={facts.filter(Boolean).join(', ')} onPress={row.hasAction ? row.handleAction : undefined}>
        <Row gap="md" style={{ padding: spacing.md, paddingStart: spacing.lg }}>
          <Text align="center" style={styles.icon}>
            {completed ? '✅' : icon}
          </Text>
          <Stack gap={2} style={styles.texts}>
            <Text color={completed ? 'success' : 'text'}>{name}</Text>
            <Text variant="caption">{count}</Text>
            <View style={[styles.track, { borderRadius: borderRadius.full, backgroundColor: colors.border }]}>
              <Animated.View
                style={[
                  styles.fill,
                  { backgroundColor: completed ? colors.success : colors.primary },
                  fillStyle,
                ]}
              />
            </View>
          </Stack>
          {row.hasAction && !row.canQuickLog && <ForwardChevron size={16} />}
        </Row>
      </Facts>
      {row.canQuickLog && (
        <QuickLogButton
          label={labelled(t('common.add'), name)}
          isLogging={row.isLogging}
          color={colors.primary}
          onPress={row.handleQuickLog}
        />
      )}
    </Animated.View>
  );
});

interface FactsProps {
  /**
   * Read in place of the texts inside, so it has to carry all that they say.
   */
  label: string;
  /**
   * Left out when the row has no action, which makes it plain text instead of a button.
   */
  onPress?: () => void;
  children: ReactNode;
}

/** All of the row but its plus, which has to be reached by itself: one thing to hear, and to press where it leads on. */
function Facts({ label, onPress, children }: FactsProps) {
  // Still one element to a screen reader, but not announced as something to press.
  if (!onPress)
    return (
      <View accessible accessibilityRole="summary" accessibilityLabel={label} style={styles.target}>
        {children}
      </View>
    );
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.target, pressed && styles.pressed]}>
      {children}
    </Pressable>
  );
}

interface QuickLogButtonProps {
  label: string;
  /**
   * While true, the button takes no further press, so an impatient second tap doesn't log twice.
   */
  isLogging: boolean;
  color: string;
  onPress: () => void;
}

function QuickLogButton({ label, isLogging, color, onPress }: QuickLogButtonProps) {
  // The state is given to screen readers as well as to the Pressable. The spinner stands in the
  // same circle as the plus, so the row keeps its width, and readableOn picks the sign's colour to
  // suit the circle.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: isLogging, busy: isLogging }}
      disabled={isLogging}
      onPress={onPress}
      style={({ pressed }) => [styles.plus, pressed && styles.pressed]}>
      <View style={[styles.circle, { backgroundColor: color }]}>
        {isLogging ? (
          <ActivityIndicator size="small" color={readableOn(color)} />
        ) : (
          <Glyph name="add" size={20} color={readableOn(color)} />
        )}
      </View>
    </Pressable>
  );
}

/**
 * The plus is at least 44 wide around a circle of 32 and stretches to the row's height, so it can
 * be hit beside the circle too. The track hides its overflow so that the fill keeps to the rounded
 * ends.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  target: { flex: 1 },
  icon: { width: 28, fontSize: 20, lineHeight: 28 },
  texts: { flex: 1 },
  track: { height: 4, marginTop: 4, overflow: 'hidden' },
  fill: { height: 4 },
  pressed: { opacity: 0.6 },
  plus: { minWidth: 44, paddingEnd: 12, alignItems: 'center', justifyContent: 'center' },
  circle: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
});
