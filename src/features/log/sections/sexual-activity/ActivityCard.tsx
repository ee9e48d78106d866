/*
 * Draws one sexual activity of the day as a card: a one-line summary, a toggle that unfolds the
 * editing chips, and a link that removes the entry. The entry comes in as a prop and every change
 * goes out through the log form's functions, which find it by its index. The summary and the chips
 * therefore follow what the form holds, and the card itself remembers only whether it is open.
 */
import type { SexualActivityEntry } from '@ambrel/api-client';
import { ProtectionType, SexualActivityType } from '@ambrel/domain';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Card, Chip, ChoiceChips, Glyph, roomyChip, Row, Stack, Text, TextLink, useTheme } from '@/ui';
import { useLogFormFields } from '../../form/LogFormContext';
import { usePartnerChoices } from './usePartnerChoices';

interface ActivityCardProps {
  activity: SexualActivityEntry;
  /** Its place in the day's list. */
  index: number;
}

export function ActivityCard({ activity, index }: ActivityCardProps) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { removeSexualActivity } = useLogFormFields();
  // A card starts folded. The details are mounted only while it is open, so the partners are asked
  // for no earlier than that.
  const [isOpen, setIsOpen] = useState(false);
  // useSummary is a hook although it is called inside the markup. It has to run on every render,
  // so it must not be moved behind a condition.
  return (
    <Card style={{ padding: spacing.md }}>
      <Row gap="sm">
        <Text numberOfLines={1} style={styles.fill}>
          {useSummary(activity)}
        </Text>
        <DetailsToggle isOpen={isOpen} onPress={() => setIsOpen(!isOpen)} />
      </Row>
      {isOpen && <Details activity={activity} index={index} />}
      <TextLink
        isSmall
        title={t('common.remove')}
        color="error"
        onPress={() => removeSexualActivity(index)}
      />
    </Card>
  );
}

/**
 * Joins only the parts that are there: a missing protection or orgasm leaves a falsy item, which
 * the filter drops before the join. A partnered entry without protection but with orgasm set gives
 * two parts and one dot between them. Any type other than masturbation reads as partnered.
 */
function useSummary({ activityType, protectionType, orgasm }: SexualActivityEntry): string {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const isAlone = activityType === SexualActivityType.MASTURBATION;
  return [
    t(isAlone ? 'log.activityType.MASTURBATION' : 'log.activityType.PARTNERED'),
    protectionType && te(`protection.${protectionType}`),
    orgasm && t('log.orgasm'),
  ]
    .filter(Boolean)
    .join(' · ');
}

/**
 * The visible row is at least 44 high, and hitSlop lets taps count up to 8 beyond its edges. The
 * expanded state is also told to screen readers, since the chevron alone says nothing to them.
 */
function DetailsToggle({ isOpen, onPress }: { isOpen: boolean; onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      aria-expanded={isOpen}
      hitSlop={8}
      onPress={onPress}
      style={[styles.toggle, { gap: spacing.xs }]}>
      <Text variant="caption" color="primary">
        {t('log.detailsExpander')}
      </Text>
      <Glyph name={isOpen ? 'chevron-up' : 'chevron-down'} size={16} color={colors.primary} />
    </Pressable>
  );
}

/**
 * Each chip writes a single field of the entry at this index. Tapping the chosen protection or
 * partner again writes null and so clears it, while the activity type can only be switched, never
 * emptied. Orgasm goes between true and null; false is not written here.
 */
function Details({ activity, index }: ActivityCardProps) {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { spacing } = useTheme().theme;
  const { updateSexualActivity } = useLogFormFields();
  // The list is empty until the partners have loaded, and then the partner row is left out. The
  // chips are made from the ids of this same list, which is why the name lookup below can count on
  // finding a match.
  const partners = usePartnerChoices();
  const { activityType, protectionType, partnerId, orgasm } = activity;
  // Protection and partner are asked only for an activity that is not solitary.
  const isAlone = activityType === SexualActivityType.MASTURBATION;

  return (
    <Stack gap="md" style={[styles.details, { paddingVertical: spacing.sm }]}>
      <ChoiceChips
        choices={Object.values(SexualActivityType)}
        selected={activityType as SexualActivityType}
        labelOf={(type) => t(`log.activityType.${type}`)}
        onPress={(type) => updateSexualActivity({ index, field: 'activityType', value: type })}
      />
      {!isAlone && (
        <ChoiceChips
          choices={Object.values(ProtectionType)}
          selected={protectionType}
          labelOf={(type) => te(`protection.${type}`)}
          onPress={(type) =>
            updateSexualActivity({
              index,
              field: 'protectionType',
              value: type === protectionType ? null : type,
            })
          }
        />
      )}
      {!isAlone && partners.length > 0 && (
        <ChoiceChips
          choices={partners.map(({ id }) => id)}
          selected={partnerId}
          labelOf={(id) => partners.find((partner) => partner.id === id)!.name}
          onPress={(id) =>
            updateSexualActivity({ index, field: 'partnerId', value: id === partnerId ? null : id })
          }
        />
      )}
      <Chip
        label={t('log.orgasm')}
        selected={orgasm === true}
        onPress={() => updateSexualActivity({ index, field: 'orgasm', value: orgasm ? null : true })}
        style={roomyChip}
      />
    </Stack>
  );
}

/**
 * The summary takes the width the toggle leaves over, so a long one is cut off instead of pushing
 * the toggle out.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  toggle: { flexDirection: 'row', alignItems: 'center', minHeight: 44 },
  details: { alignItems: 'flex-start' },
});
