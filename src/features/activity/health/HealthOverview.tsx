/*
 * Puts the contraceptive method in use and the list of medications under one health title. Each of
 * the two asks for its own data and deals with its own loading and failure, so one can fail while
 * the other stays usable. Nothing is passed between them.
 */
import { couldNotLoad, useActiveContraceptionMethod } from '@ambrel/api-client';
import { StyleSheet, View } from 'react-native';

import { useEnumTranslation, useI18nContext } from '@/i18n';
import { Card, ErrorRetry, Glyph, Row, Text, useTheme } from '@/ui';
import { Section } from '../Section';
import { MedicationsSection } from './MedicationsSection';

/** The method that she uses, and what she takes. */
export function HealthOverview() {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <Section title={t('profile.health')}>
      <Card style={{ marginBottom: spacing.sm }}>
        <ContraceptionLine />
      </Card>
      <MedicationsSection />
    </Section>
  );
}

function ContraceptionLine() {
  const { t } = useI18nContext();
  const { te } = useEnumTranslation();
  const { colors } = useTheme().theme;
  const asked = useActiveContraceptionMethod();
  const method = asked.data;

  // The order matters: without data there is no method either, so loading and failure have to be
  // ruled out before the text for no method may appear.
  if (asked.isLoading) return <Text color="textSecondary">...</Text>;
  if (couldNotLoad(asked)) return <ErrorRetry compact onRetry={() => void asked.refetch()} />;
  if (!method)
    return (
      <Text color="textSecondary" align="center">
        {t('profile.noContraception')}
      </Text>
    );
  // The product is optional; its line is left out when it is missing or empty.
  return (
    <Row gap="md">
      <Glyph name="medical-outline" size={20} color={colors.primary} />
      <View style={styles.texts}>
        <Text style={styles.method}>{te(`contraception.${method.type}`)}</Text>
        {!!method.product && <Text variant="caption">{method.product}</Text>}
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1 },
  method: { fontWeight: '600' },
});
