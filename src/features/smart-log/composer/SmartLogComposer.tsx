/*
 * Draws the input area of the chat and passes what she does there to the model of
 * useSmartLogScreen. The draft, the photos and the busy flags live in that model, so this code
 * keeps no state of its own and the draft outlasts the swap to the recorder. Suggestions and
 * chosen photos are handed to Composer as children, the photo and microphone buttons as its
 * actions. A picked photo goes to the model, comes back in selectedImages and then appears in
 * PhotoStrip.
 */
import type { LocalFile } from '@ambrel/api-client';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { picturePicker } from '@/platform/picturePicker';
import { Chip, Composer, IconButton, Row, Text, useTheme } from '@/ui';
import { useSpoken } from '../useSpoken';
import type { useSmartLogScreen } from '../useSmartLogScreen';
import { useSuggestionChips } from './useSuggestionChips';
import { VoiceRecorder } from './VoiceRecorder';

/**
 * Derived from the hook, so its return value is the contract for these props. The import is for
 * types alone and leaves no import cycle at run time.
 */
type Model = ReturnType<typeof useSmartLogScreen>;

/** Where she tells the assistant: by a suggestion, in her words, with photos or by voice. */
export function SmartLogComposer(model: Model) {
  const { t } = useI18nContext();
  const spoken = useSpoken();
  const { selectedImages, isSending, isTranscribing, isRestoreInFlight, inputText } = model;
  // Blocks photos, voice and suggestions. The text field is disabled by transcription or a
  // restore, not by sending, so she can go on typing during an answer.
  const isBusy = isSending || isTranscribing;

  // The recorder replaces the whole composer. Mounting it starts the recording, so it must not be
  // rendered earlier.
  if (model.isRecording) {
    return (
      <VoiceRecorder
        onRecordingComplete={model.handleRecordingComplete}
        onCancel={model.handleCancelRecording}
      />
    );
  }
  // Photos alone are enough to send: blank text with no photo gives canSend false, blank text with
  // one photo gives true.
  return (
    <Composer
      value={inputText}
      onChangeText={model.setInputText}
      onSend={model.handleSend}
      placeholder={t(isTranscribing ? 'smartLog.transcribing' : 'smartLog.tellAboutDay')}
      accessibilityLabel={spoken('Type your message', t('smartLog.tellAboutDay'))}
      sendLabel={t('smartLog.send')}
      canSend={inputText.trim() !== '' || selectedImages.length > 0}
      disabled={isTranscribing || isRestoreInFlight}
      isBusy={isBusy}
      actions={
        <Row align="stretch" style={styles.actions}>
          <PhotoButton
            disabled={isBusy || selectedImages.length >= model.maxPhotos}
            onImageSelected={model.handleImageSelected}
          />
          <IconButton
            icon="mic-outline"
            accessibilityLabel="Voice recording"
            disabled={isBusy}
            onPress={model.handleStartRecording}
          />
        </Row>
      }>
      <Suggestions {...model} disabled={isBusy} />
      {selectedImages.length > 0 && <PhotoStrip images={selectedImages} onRemove={model.handleClearImage} />}
    </Composer>
  );
}

type SuggestionsProps = Pick<Model, 'messages' | 'suggestions' | 'handleSuggestionSelect'> & {
  disabled: boolean;
};

function Suggestions({ messages, suggestions, handleSuggestionSelect, disabled }: SuggestionsProps) {
  // Whether anything stands in the chat decides between opening chips and follow-up chips, unless
  // the service has sent its own.
  const chips = useSuggestionChips(messages.length > 0, suggestions);
  // Taps are handled with the keyboard open; by default the first one would merely close it.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.row}
      contentContainerStyle={styles.chips}>
      {chips.map((chip) => (
        <Chip
          key={chip.label}
          label={chip.label}
          selected={false}
          disabled={disabled}
          onPress={() => handleSuggestionSelect(chip)}
        />
      ))}
    </ScrollView>
  );
}

interface PhotoButtonProps {
  disabled: boolean;
  onImageSelected: (image: LocalFile) => void;
}

function PhotoButton({ disabled, onImageSelected }: PhotoButtonProps) {
  const { t } = useI18nContext();
  const pick = async () => {
    // The place is the same path that useDraft gives to useLostPicture, so change them together.
    const image = await picturePicker.fromLibrary({ place: '/(app)/smart-log' });
    // Without a picture the draft stays as it is.
    if (image) onImageSelected(image);
  };
  return (
    <IconButton
      icon="camera-outline"
      accessibilityLabel={t('smartLog.attachPhoto')}
      disabled={disabled}
      onPress={pick}
    />
  );
}

/**
 * Photos are removed by position, counted from 0, while the spoken label counts from 1: index 0 is
 * read as image 1.
 */
function PhotoStrip({ images, onRemove }: { images: LocalFile[]; onRemove: (index: number) => void }) {
  const { t } = useI18nContext();
  const spoken = useSpoken();
  const { colors } = useTheme().theme;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
      {images.map(({ uri }, index) => (
        <View key={uri}>
          <Image source={{ uri }} style={styles.thumbnail} />
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={spoken(
              `Remove image ${index + 1}`,
              `${t('profile.removePhoto')} ${index + 1}`,
            )}
            hitSlop={12}
            onPress={() => onRemove(index)}
            style={[styles.remove, { backgroundColor: colors.error }]}>
            <Text color="background" style={styles.cross}>
              ×
            </Text>
          </Pressable>
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * The remove button sticks out 6 points above its thumbnail, and the strip's top padding of 6
 * keeps it from being cut off. A gap of 8 leaves 2 points between it and the next photo. The chip
 * row has flexGrow 0 because a ScrollView would otherwise take up spare height.
 */
const styles = StyleSheet.create({
  actions: { marginEnd: -8 },
  row: { flexGrow: 0 },
  chips: { gap: 8, paddingHorizontal: 8 },
  strip: { gap: 8, paddingHorizontal: 8, paddingTop: 6 },
  thumbnail: { width: 64, height: 64, borderRadius: 10 },
  remove: {
    position: 'absolute',
    top: -6,
    end: -6,
    width: 22,
    height: 22,
    borderRadius: 11,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { fontSize: 16, lineHeight: 20 },
});
