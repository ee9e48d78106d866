/*
 * Shows the save button, the word that the log is saved and, for a logged day, the button to
 * delete it. What is shown follows from the form store, while useLogFormSubmit does the saving and
 * deleting and gets the function that closes the screen. The footer also reports its size to the
 * editor, which keeps that room free.
 */
import { useNavigation, useRouter } from 'expo-router';
import { StyleSheet, type LayoutChangeEvent } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useStore } from 'zustand';

import { useI18nContext } from '@/i18n';
import { useKeyboardLift } from '@/platform/keyboard';
import { Button, Text, useTheme } from '@/ui';
import { useLogFormStore } from './form/LogFormContext';
import { isSaved } from './form/logFormStore';
import { useLogFormSubmit } from './form/useLogFormSubmit';

interface SaveFooterProps {
  bottomInset: number;
  standalone: boolean;
  /** Puts the buttons side by side. */
  isLow: boolean;
  onLayout: (event: LayoutChangeEvent) => void;
}

/** Stays in reach while she types: it stands on the keyboard. */
export function SaveFooter({ bottomInset, standalone, isLow, onLayout }: SaveFooterProps) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  const store = useLogFormStore();
  // Follows the store and not the last press, so the button returns to "save" as soon as isSaved
  // no longer holds.
  const saved = useStore(store, isSaved);
  // The store's sending is null when no save is under way; anything else shows the button as
  // loading.
  const isSaving = useStore(store, ({ sending }) => sending !== null);
  const isLogged = useStore(store, (state) => state.isLogged);
  const close = useClose();
  const lift = useKeyboardLift();
  // Moves the footer up by the height of the lift: 300 gives a translateY of -300. A transform
  // leaves the layout alone, so the height reported through onLayout does not change with the
  // keyboard.
  const onKeyboard = useAnimatedStyle(() => ({ transform: [{ translateY: -lift.get() }] }));
  // Beside a calendar, where the form is not standalone, there is nothing to close, so the
  // function does nothing and the form stays open.
  const { handleSave, handleDelete, isDeleting } = useLogFormSubmit(standalone ? close : () => {});

  // The row style follows the footer style, so on a low window its gap of 12 replaces the 4
  // between stacked buttons.
  return (
    <Animated.View
      onLayout={onLayout}
      style={[
        styles.footer,
        {
          backgroundColor: colors.background,
          borderColor: colors.border,
          paddingHorizontal: spacing.md,
          paddingBottom: bottomInset,
        },
        isLow && styles.row,
        onKeyboard,
      ]}>
      <Button
        title={t(saved ? 'log.savedButton' : 'log.saveLog')}
        accessibilityLabel={t(saved ? 'a11y.logSaved' : 'a11y.saveDailyLog')}
        variant={saved ? 'secondary' : 'primary'}
        loading={isSaving}
        onPress={handleSave}
        style={isLow && styles.grows}
      />
      {saved && (
        <Text variant="caption" color="text" accessibilityLiveRegion="polite" align="center">
          {t('log.savedSuccessfully')}
        </Text>
      )}
      {isLogged && (
        <Button
          title={t('log.deleteLog')}
          variant="plainDanger"
          accessibilityLabel={t('a11y.deleteDailyLog')}
          disabled={isDeleting}
          onPress={handleDelete}
        />
      )}
    </Animated.View>
  );
}

/** Goes back, unless she has gone somewhere else while the answer was on its way. */
function useClose() {
  const router = useRouter();
  const navigation = useNavigation();
  // Returns a function, so that focus is checked when it is called and not when the footer was
  // drawn.
  return () => {
    // Without the check of focus, a late answer would close the screen she has moved on to.
    // Without canGoBack, it would try to go back from the first screen, where nothing lies behind.
    if (navigation.isFocused() && router.canGoBack()) router.back();
  };
}

const styles = StyleSheet.create({
  footer: { borderTopWidth: StyleSheet.hairlineWidth, paddingTop: 12, gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grows: { flex: 1 },
});
