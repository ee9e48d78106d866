/*
 * Shows where she stands with her method: the active one or an invitation to set one, then the
 * earlier ones. A single call of useContraceptionManagement feeds all of it, and the parts below
 * get their data and handlers as props. Header and container stay the same in every state; only
 * the content between them changes.
 */
import { useI18nContext } from '@/i18n';
import {
  AnimatedSection,
  Button,
  Card,
  ErrorRetry,
  Glyph,
  ScreenContainer,
  ScreenHeader,
  SkeletonCard,
  Text,
  useTheme,
} from '@/ui';
import { ActiveMethodCard } from './ActiveMethodCard';
import { MethodHistory } from './MethodHistory';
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
    // The hook reports an error only when it has no list at all, so a failed refresh leaves the
    // methods she already sees in place.
    if (isError) return <ErrorRetry message={t('contraception.manage.loadError')} onRetry={refetch} />;
    // Setting a first method and switching share one handler, which opens the edit form without an
    // id. The switch button needs an active method; without one, the button on the card does the
    // same job.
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
          <MethodHistory history={history} onOpenDetail={handleOpenDetail} />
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

/**
 * Stands in the place of the active card, so she has a way to the form even when the list is
 * empty.
 */
function NoMethodCard({ onSet }: { onSet: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Card style={{ alignItems: 'center', gap: spacing.md }}>
      <Glyph name="shield-outline" size={40} color={colors.textSecondary} />
      <Text color="textSecondary">{t('contraception.manage.noActive')}</Text>
      <Button title={t('contraception.manage.setMethod')} onPress={onSet} />
    </Card>
  );
}
