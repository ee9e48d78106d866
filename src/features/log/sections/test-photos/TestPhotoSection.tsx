/*
 * Shows one slot for a pregnancy test and one for an ovulation test. An empty slot is a chip that
 * adds an entry; a filled one is a card with the line intensity, the picture and a way to remove
 * it. useTestSlot reads and changes the slot's entry in the form, while useTestPhotoDelete handles
 * removal, so the components here only draw.
 */
import { TestPhotoType } from '@ambrel/domain';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Card, Chip, roomyChip, Row, Text, TextLink, useTheme } from '@/ui';
import type { LogTestEntry } from '../../form/logFormValue';
import { SeveritySlider } from '../SeveritySlider';
import { useTestPhotoDelete } from './useTestPhotoDelete';
import { useTestSlot } from './useTestSlot';

export function TestPhotoSection() {
  const { t } = useI18nContext();
  return (
    <>
      <TestSlot testType={TestPhotoType.PREGNANCY} label={t('log.pregnancyTest')} />
      <TestSlot testType={TestPhotoType.OVULATION} label={t('log.ovulationTest')} />
    </>
  );
}

/**
 * Everything hangs on the entry found for this type. Adding one to the form turns the chip into
 * the card, and removing it brings the chip back.
 */
function TestSlot({ testType, label }: { testType: TestPhotoType; label: string }) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  const { entry, add, setLineIntensity, choosePicture, handlePictureError } = useTestSlot(testType);
  // This early return has to stay below the hooks, which must run in the same order whether or not
  // there is an entry.
  if (!entry)
    return (
      <View style={styles.start}>
        <Chip label={`+ ${label}`} selected={false} onPress={add} style={roomyChip} />
      </View>
    );

  // An entry may exist without a picture, its uri being null. Then a chip offers to add one;
  // otherwise the thumbnail comes with an edit link. Both open the same choice of camera or
  // library.
  return (
    <Card style={{ padding: spacing.md }}>
      <Row justify="space-between">
        <Text variant="caption">{label}</Text>
        <RemoveTest entry={entry} />
      </Row>
      <SeveritySlider
        label={t('log.lineIntensity')}
        value={entry.lineIntensity}
        onChange={setLineIntensity}
      />
      {entry.uri ? (
        <Row gap="md">
          <Thumbnail uri={entry.uri} label={label} onError={handlePictureError} />
          <View>
            <TextLink isSmall title={t('common.edit')} onPress={choosePicture} />
          </View>
        </Row>
      ) : (
        <View style={styles.start}>
          <Chip
            label={t('log.addPhoto')}
            icon="camera-outline"
            selected={false}
            onPress={choosePicture}
            style={roomyChip}
          />
        </View>
      )}
    </Card>
  );
}

function RemoveTest({ entry }: { entry: LogTestEntry }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const { isDeleting, requestDelete } = useTestPhotoDelete();
  // While the deletion runs, the spinner takes the place of the link, so it cannot be requested a
  // second time. It keeps a height of 44 and is announced as busy under the link's name.
  return isDeleting ? (
    <View accessible accessibilityLabel={t('common.remove')} aria-busy aria-disabled style={styles.busy}>
      <ActivityIndicator size="small" color={colors.error} />
    </View>
  ) : (
    <TextLink isSmall title={t('common.remove')} color="error" onPress={() => requestDelete(entry)} />
  );
}

/**
 * The border colour fills the square until the picture is drawn. A load error goes back to the
 * slot, which may ask for a fresh address.
 */
function Thumbnail({ uri, label, onError }: { uri: string; label: string; onError: () => void }) {
  const { colors, borderRadius } = useTheme().theme;
  return (
    <Image
      source={{ uri }}
      accessibilityLabel={label}
      onError={onError}
      style={[styles.thumbnail, { backgroundColor: colors.border, borderRadius: borderRadius.sm }]}
    />
  );
}

const styles = StyleSheet.create({
  start: { alignItems: 'flex-start' },
  thumbnail: { width: 64, height: 64 },
  busy: { minHeight: 44, justifyContent: 'center' },
});
