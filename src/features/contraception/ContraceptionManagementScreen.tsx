import type { ContraceptionMethod } from '@ambrel/api-client';
import { formatDisplayDate } from '@ambrel/domain';
import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';

import { IntakeTracker } from '@/features/calendar';
import { useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  Button,
  Card,
  ErrorRetry,
  ForwardChevron,
  legibleColor,
  ListGroup,
  ListRow,
  ScreenContainer,
  ScreenHeader,
  SkeletonCard,
  Text,
  useTheme,
} from '@/ui';
import { useContraceptionManagement } from './useContraceptionManagement';

/** The method that she uses, the pill of today, and the methods before it. */
export function ContraceptionManagementScreen() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const management = useContraceptionManagement();
  const { isLoading, isError, refetch, active, history, handleAddOrSwitch, handleOpenDetail } = management;

  const header = <ScreenHeader title={t('contraception.manage.title')} backLabel={t('common.close')} />;
  const renderContent = () => {
    if (isLoading) {
      return (
        <>
          <SkeletonCard />
          <SkeletonCard />
        </>
      );
    }
    if (isError) return <ErrorRetry message={t('contraception.manage.loadError')} onRetry={refetch} />;
    return (
      <>
        <AnimatedSection>
          {active ? (
            <ActiveMethodCard active={active} management={management} />
          ) : (
            <NoMethodCard onSet={handleAddOrSwitch} />
          )}
        </AnimatedSection>
        {active && (
          <AnimatedSection delay={50}>
            <Button
              title={t('contraception.manage.switchMethod')}
              variant="outline"
              onPress={handleAddOrSwitch}
            />
          </AnimatedSection>
        )}
        <AnimatedSection delay={100}>
          <HistorySection history={history} onOpenDetail={handleOpenDetail} />
        </AnimatedSection>
      </>
    );
  };
  return (
    <ScreenContainer header={header} style={{ gap: spacing.lg }}>
      {renderContent()}
    </ScreenContainer>
  );
}

interface ActiveMethodCardProps {
  active: ContraceptionMethod;
  management: ReturnType<typeof useContraceptionManagement>;
}

function ActiveMethodCard({ active, management }: ActiveMethodCardProps) {
  const { t } = useI18nContext();
  const { theme } = useTheme();
  const { spacing } = theme;
  const { showIntakeTracker, todayIntake, isRecordingIntake } = management;
  return (
    <Card style={{ gap: spacing.md }}>
      <View style={{ gap: spacing.xs }}>
        <Text variant="caption">{t('contraception.manage.activeTitle')}</Text>
        <MethodSummary method={active} onPress={() => management.handleOpenDetail(active.id)} />
      </View>
      {showIntakeTracker && (
        <IntakeTracker
          {...todayIntake}
          onPillTaken={management.handlePillTaken}
          onPillMissed={management.handlePillMissed}
          isPending={isRecordingIntake}
          theme={theme}
        />
      )}
      <View style={[styles.row, { gap: spacing.sm }]}>
        <Button
          title={t('contraception.manage.edit')}
          variant="outline"
          onPress={() => management.handleEdit(active.id)}
          style={styles.half}
        />
        <Button
          title={t('contraception.manage.deactivate')}
          variant="danger"
          onPress={() => management.handleDeactivate(active.id)}
          style={styles.half}
        />
      </View>
    </Card>
  );
}

function MethodSummary({ method, onPress }: { method: ContraceptionMethod; onPress: () => void }) {
  const { t, locale } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { type, product, startDate, reminderTime, expiryInfo } = method;
  const inWords = (day: string) => formatDisplayDate({ dateStr: day, locale });
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, styles.summary, pressed && styles.pressed]}>
      <View style={[styles.half, { gap: spacing.xs }]}>
        <Text variant="heading">{t(`enum.contraception.${type}`)}</Text>
        {product && <Text color="textSecondary">{product}</Text>}
        <Text variant="caption">{t('contraception.manage.since', { date: inWords(startDate) })}</Text>
        {reminderTime && (
          <Text variant="caption">{t('contraception.manage.reminderAt', { time: reminderTime })}</Text>
        )}
        {expiryInfo && <ExpiryLine {...expiryInfo} />}
      </View>
      <ForwardChevron />
    </Pressable>
  );
}

/** Counts the days once there are few left. After the last one the day itself says how long ago it was. */
function ExpiryLine({
  expiryDate,
  isExpiringSoon,
  daysUntilExpiry,
}: NonNullable<ContraceptionMethod['expiryInfo']>) {
  const { t, locale } = useI18nContext();
  const { colors } = useTheme().theme;
  const isCounted = isExpiringSoon && daysUntilExpiry >= 0;
  return (
    <Text variant="caption" style={isExpiringSoon && { color: legibleColor(colors.warning, colors) }}>
      {isCounted
        ? t('contraception.manage.expiringSoon', { days: daysUntilExpiry })
        : t('contraception.manage.expiresOn', { date: formatDisplayDate({ dateStr: expiryDate, locale }) })}
    </Text>
  );
}

function NoMethodCard({ onSet }: { onSet: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card style={[styles.centred, { gap: spacing.md }]}>
      <Ionicons name="shield-outline" size={40} color={colors.textSecondary} />
      <Text color="textSecondary">{t('contraception.manage.noActive')}</Text>
      <Button title={t('contraception.manage.setMethod')} onPress={onSet} />
    </Card>
  );
}

interface HistorySectionProps {
  history: ContraceptionMethod[];
  onOpenDetail: (id: string) => void;
}

function HistorySection({ history, onOpenDetail }: HistorySectionProps) {
  const { t, locale } = useI18nContext();
  const { spacing } = useTheme().theme;
  const daysOf = ({ startDate, endDate }: ContraceptionMethod) =>
    [startDate, endDate]
      .filter((day) => day !== null)
      .map((day) => formatDisplayDate({ dateStr: day, locale }))
      .join(' – ');
  return (
    <View style={{ gap: spacing.md }}>
      <Text variant="subheading" accessibilityRole="header">
        {t('contraception.manage.historyTitle')}
      </Text>
      {history.length === 0 && (
        <Card>
          <Text color="textSecondary">{t('contraception.manage.noHistory')}</Text>
        </Card>
      )}
      <ListGroup>
        {history.map((method) => {
          const name = t(`enum.contraception.${method.type}`);
          return (
            <ListRow
              key={method.id}
              title={name}
              subtitle={daysOf(method)}
              accessibilityLabel={name}
              onPress={() => onOpenDetail(method.id)}
            />
          );
        })}
      </ListGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  half: { flex: 1 },
  summary: { alignItems: 'center' },
  pressed: { opacity: 0.6 },
  centred: { alignItems: 'center' },
});
