import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { ErrorRetry, Icon, Skeleton, Text, useTheme } from '@/ui';
import { useEmergencyContraceptionSection } from './useEmergencyContraceptionSection';

const ROW_HEIGHT = 52;

/** Records a dose at once and for this moment, whichever day is open. It is no part of the day's log. */
export function EmergencyContraceptionSection() {
  const { cooldownRemaining, takenAgoLabel, handleLog, isLogging, ...asked } =
    useEmergencyContraceptionSection();
  if (asked.isLoading) return <Skeleton height={ROW_HEIGHT} />;
  if (asked.hasFailed) return <ErrorRetry compact onRetry={asked.refetch} />;

  return cooldownRemaining ? (
    <Cooldown remaining={cooldownRemaining} takenAgo={takenAgoLabel} />
  ) : (
    <LogButton onPress={handleLog} isBusy={isLogging} />
  );
}

interface CooldownProps {
  remaining: { hours: number; minutes: number };
  takenAgo: string | null;
}

function Cooldown({ remaining, takenAgo }: CooldownProps) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius, typography } = useTheme().theme;
  return (
    <View
      style={[
        styles.box,
        {
          gap: spacing.md,
          padding: spacing.md,
          borderRadius: borderRadius.md,
          borderColor: `${colors.warning}55`,
          backgroundColor: `${colors.warning}18`,
        },
      ]}>
      <View
        style={[styles.badge, { borderRadius: borderRadius.full, backgroundColor: `${colors.warning}30` }]}>
        <Icon name="time" size={22} color={colors.warning} />
      </View>
      <View style={styles.fill}>
        {takenAgo && (
          <Text style={{ fontFamily: typography.fontFamilyBold, fontWeight: '600' }}>
            {t('medications.emergency.takenAgo', { time: takenAgo })}
          </Text>
        )}
        <Text variant="caption" color="text">
          {t('medications.emergency.cooldown', remaining)}
        </Text>
      </View>
    </View>
  );
}

function LogButton({ onPress, isBusy }: { onPress: () => void; isBusy: boolean }) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius, typography } = useTheme().theme;
  const label = t('medications.emergency.log');
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled: isBusy, busy: isBusy }}
      disabled={isBusy}
      onPress={onPress}
      style={({ pressed }) => [
        styles.box,
        styles.button,
        {
          gap: spacing.sm,
          padding: spacing.md,
          borderRadius: borderRadius.md,
          borderColor: `${colors.warning}55`,
          backgroundColor: `${colors.warning}${pressed ? '30' : '18'}`,
        },
        isBusy && styles.busy,
      ]}>
      {isBusy ? (
        <ActivityIndicator size="small" color={colors.warning} />
      ) : (
        <>
          <Icon name="medical" size={20} color={colors.warning} />
          <Text style={[styles.label, { fontFamily: typography.fontFamilyBold }]}>{label}</Text>
        </>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', minHeight: ROW_HEIGHT, borderWidth: 1 },
  badge: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  fill: { flex: 1 },
  button: { justifyContent: 'center' },
  busy: { opacity: 0.7 },
  label: { flexShrink: 1, fontWeight: '600' },
});
