/*
 * Two kinds of row share one frame. Each kind works out its icon, its colour and the lines below
 * the title, while the frame owns the press, the title and the checked state. A press sends the id
 * with the state on show, and the new state comes back through `item`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Glyph, legibleColor, Stack, Text, useTheme, type IconName, type ReaderFocus } from '@/ui';
import type { ChecklistFullItem } from './useChecklistFull';

interface ItemRowProps {
  item: ChecklistFullItem;
  onToggle: (id: string, completed: boolean) => void;
  /**
   * Optional, because only a row that disappears when ticked has a reader stop to pass; spreading
   * undefined adds no props.
   */
  focus?: ReaderFocus;
}

/** A task among those of its kind: what it is, why, and when. */
export function TaskRow({ item, onToggle }: ItemRowProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { completed, descriptionKey, week } = item;
  // The reason is dropped once the task is done, from the hint as well as from the row.
  const why = descriptionKey && !completed && t(descriptionKey);
  // It closes the hint, after the reason if there is one: "A list of what you need helps family
  // and friends to help you. Week 20".
  const when = t('checklistFull.weekLabel', { week });
  return (
    <ItemFrame
      item={item}
      onToggle={onToggle}
      hint={why ? `${why} ${when}` : when}
      icon={completed ? 'checkbox' : 'square-outline'}
      color={legibleColor(completed ? colors.success : colors.textSecondary, colors)}>
      {why && <Text variant="caption">{why}</Text>}
      <Text variant="caption" style={styles.week}>
        {when}
      </Text>
    </ItemFrame>
  );
}

/** The same task among those whose week has passed. */
export function OverdueItemRow({ item, onToggle, focus }: ItemRowProps) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  // For week 20 this reads "Due week 20". The box beside it is drawn empty without looking at
  // `completed`, since a task that is done doesn't count as overdue.
  const when = t('checklistFull.dueWeek', { week: item.week });
  return (
    <ItemFrame
      item={item}
      onToggle={onToggle}
      focus={focus}
      hint={when}
      icon="square-outline"
      color={legibleColor(colors.warning, colors)}>
      <Text variant="caption">{when}</Text>
    </ItemFrame>
  );
}

/**
 * `hint` and `children` carry the same words, once for the screen reader and once for the eye, so
 * a change to one belongs in the other.
 */
interface ItemFrameProps extends ItemRowProps {
  /** What stands below its title. */
  hint: string;
  icon: IconName;
  color: string;
  children: ReactNode;
}

/**
 * `focus` is spread first, so the frame's own role, label and press handler win should it bring
 * props of the same name.
 */
function ItemFrame({ item, onToggle, focus, hint, icon, color, children }: ItemFrameProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { id, titleKey, completed } = item;
  return (
    <Pressable
      {...focus}
      accessibilityRole="checkbox"
      accessibilityLabel={t(titleKey)}
      accessibilityHint={hint}
      aria-checked={completed}
      onPress={() => onToggle(id, completed)}
      style={({ pressed }) => [
        styles.row,
        { gap: spacing.md, paddingVertical: spacing.sm },
        pressed && styles.pressed,
      ]}>
      <Glyph name={icon} size={22} color={color} />
      <Stack gap={2} style={styles.texts}>
        <Text color={completed ? 'textSecondary' : 'text'} style={completed && styles.done}>
          {t(titleKey)}
        </Text>
        {children}
      </Stack>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'flex-start' },
  pressed: { opacity: 0.6 },
  texts: { flex: 1 },
  done: { textDecorationLine: 'line-through' },
  week: { fontSize: 11, lineHeight: 16 },
});
