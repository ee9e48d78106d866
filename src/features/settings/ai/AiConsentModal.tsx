import { useAcceptAiConsent } from '@ambrel/api-client';
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { useI18nContext, withWebAddress } from '@/i18n';
import { BottomSheet, Button, Glyph, Row, Stack, Text, useSave, useTheme } from '@/ui';

interface AiConsentModalProps {
  visible: boolean;
  onClose: () => void;
}

/** Says what is sent and what never is, and records her consent once she has ticked that she has understood. */
export function AiConsentModal({ visible, onClose }: AiConsentModalProps) {
  const { t } = useI18nContext();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('aiConsent.modalTitle')}>
      <ConsentForm onClose={onClose} />
    </BottomSheet>
  );
}

/** Lives as long as the sheet is open, so that the box is empty each time. */
function ConsentForm({ onClose }: Pick<AiConsentModalProps, 'onClose'>) {
  const { t } = useI18nContext();
  const [isTicked, setIsTicked] = useState(false);
  const { mutateAsync: acceptConsent } = useAcceptAiConsent();
  const { save, isSaving } = useSave();

  const handleAccept = async () => {
    if (await save(() => acceptConsent())) onClose();
  };

  return (
    <Stack gap="md">
      <Text color="textSecondary">{t('aiConsent.intro')}</Text>
      <Stack gap="xs">
        <Text variant="subheading">{t('aiConsent.sharedHeading')}</Text>
        <Text>{t('aiConsent.sharedBullets')}</Text>
      </Stack>
      <Stack gap="xs">
        <Text variant="subheading">{t('aiConsent.neverSharedHeading')}</Text>
        <Text>{t('aiConsent.neverSharedBullets')}</Text>
      </Stack>
      <Text variant="caption">{withWebAddress(t('aiConsent.learnMore'))}</Text>
      <ConsentBox isTicked={isTicked} onPress={() => setIsTicked(!isTicked)} />
      <Row gap="md" align="stretch">
        <Button title={t('aiConsent.cancel')} variant="ghost" onPress={onClose} style={styles.button} />
        <Button
          title={t('aiConsent.enable')}
          disabled={!isTicked}
          loading={isSaving}
          onPress={handleAccept}
          style={styles.button}
        />
      </Row>
    </Stack>
  );
}

function ConsentBox({ isTicked, onPress }: { isTicked: boolean; onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing, borderRadius } = useTheme().theme;
  const look = isTicked
    ? { borderColor: colors.primary, backgroundColor: `${colors.primary}14` }
    : { borderColor: colors.border, backgroundColor: colors.background };
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={t('aiConsent.confirmCheckbox')}
      aria-checked={isTicked}
      onPress={onPress}
      style={[styles.box, look, { gap: spacing.md, padding: spacing.md, borderRadius: borderRadius.md }]}>
      <Glyph
        name={isTicked ? 'checkbox' : 'square-outline'}
        size={22}
        color={isTicked ? colors.primary : colors.textSecondary}
      />
      <Text style={styles.boxText}>{t('aiConsent.confirmCheckbox')}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1 },
  box: { minHeight: 56, flexDirection: 'row', alignItems: 'center', borderWidth: 1 },
  boxText: { flex: 1 },
});
