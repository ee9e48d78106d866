import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useI18nContext } from '@/i18n';
import { Button, Card, columnOf, Overlay, Text, useTheme } from '@/ui';
import { useConsentWall } from './useConsentWall';

const SECTIONS = ['consent.whatWeCollect', 'consent.encryption', 'consent.yourRights'] as const;

/** Covers the signed-in area until she has accepted the privacy policy in force. */
export function ConsentWall() {
  const { needsConsent, policyVersion, isAccepting, handleAccept } = useConsentWall();
  return (
    <Overlay visible={needsConsent} animationType="slide" onClose={() => {}}>
      <Wall policyVersion={policyVersion} isAccepting={isAccepting} onAccept={handleAccept} />
    </Overlay>
  );
}

interface WallProps {
  policyVersion: string | null;
  isAccepting: boolean;
  onAccept: () => void;
}

function Wall({ policyVersion, isAccepting, onAccept }: WallProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.wall, { backgroundColor: colors.background }]}>
      <View style={[styles.header, { paddingTop: top + spacing.lg }]}>
        <Text variant="heading" accessibilityRole="header" align="center">
          {t('consent.title')}
        </Text>
        {!!policyVersion && (
          <Text variant="caption" style={{ marginTop: spacing.xs }}>
            {t('consent.version', { version: policyVersion })}
          </Text>
        )}
      </View>

      <ScrollView style={styles.body} contentContainerStyle={[columnOf('text'), styles.content]}>
        <Text>{t('consent.body')}</Text>
        {SECTIONS.map((section) => (
          <Card key={section} style={styles.card}>
            <Text variant="subheading">{t(section)}</Text>
            <Text>{t(`${section}Body`)}</Text>
          </Card>
        ))}
        <Text variant="caption" style={{ marginTop: spacing.sm }}>
          {t('consent.footer')}
        </Text>
      </ScrollView>

      <View style={[styles.footer, { borderTopColor: colors.border, paddingBottom: bottom + 16 }]}>
        <View style={columnOf('text')}>
          <Button title={t('consent.accept')} loading={isAccepting} onPress={onAccept} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  wall: { flex: 1 },
  header: { alignItems: 'center', paddingHorizontal: 24, paddingBottom: 8 },
  body: { flex: 1 },
  content: { padding: 16, gap: 12 },
  card: { padding: 12, gap: 8 },
  footer: { borderTopWidth: 1, padding: 16 },
});
