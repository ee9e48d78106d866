/*
 * Lays out the editor of one day: the heading, the scrolling questions, the banner for a restored
 * draft and the footer that saves. All of it works on the form store from the context. The footer
 * measures itself, and its height comes back through state to the scroll view and the snackbar, so
 * both can leave room for it. One call of useReveal serves the scroll view, the pieces inside it
 * and the launcher, which therefore have to share that call's results.
 */
import { LogFieldName } from '@ambrel/domain';
import { useRouter } from 'expo-router';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useStore } from 'zustand';

import { useI18nContext } from '@/i18n';
import { FormScrollView } from '@/platform/keyboard';
import { useLastTime } from '@/platform/lastTime';
import { Button, Glyph, Icon, Row, Text, useAiAvailable, useSnackbarClearance, useTheme } from '@/ui';
import { DayHeading } from './DayHeading';
import { useLogFormStore } from './form/LogFormContext';
import { LogHero } from './hero/LogHero';
import { LogCategoryLauncher } from './launcher/LogCategoryLauncher';
import { useLogCategoryLauncher } from './launcher/useLogCategoryLauncher';
import { RevealPieceContext, useReveal } from './launcher/useReveal';
import { SaveFooter } from './SaveFooter';
import { useLogDay } from './useLogDay';
import { UnsavedGuard } from './UnsavedGuard';

/** A phone that lies on its side is lower than this, and the form needs what height there is. */
const LOW_WINDOW = 480;
/**
 * In milliseconds, counted from when the banner is mounted.
 */
const BANNER_MS = 3000;

interface LogEditorProps {
  bottomInset: number;
  standalone: boolean;
}

export function LogEditor({ bottomInset, standalone }: LogEditorProps) {
  const { spacing } = useTheme().theme;
  // Selects this one flag, so an answer that she changes does not draw the whole editor again
  // through this subscription.
  const isRestored = useStore(useLogFormStore(), (state) => state.isRestored);
  // Strictly lower: at 479 the heading scrolls with the form and the footer becomes a row, at 480
  // the heading stays fixed above it. It follows the window, so turning the phone switches the
  // layout.
  const isLow = useWindowDimensions().height < LOW_WINDOW;
  // Zero until the first layout. It changes again whenever the footer grows or shrinks, as when
  // the delete button appears in it.
  const [footerHeight, setFooterHeight] = useState(0);
  useSnackbarClearance(footerHeight);
  const { reveal, revealPiece, scrollProps } = useReveal();

  return (
    <View style={styles.fill}>
      <UnsavedGuard isEnabled={standalone} />
      {!isLow && (
        <View style={{ paddingHorizontal: spacing.md }}>
          <DayHeading />
        </View>
      )}
      <View style={styles.fill}>
        <FormScrollView
          {...scrollProps}
          footerHeight={footerHeight}
          style={styles.fill}
          contentContainerStyle={{ padding: spacing.md, paddingTop: spacing.xs, gap: spacing.md }}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled">
          {isLow && <DayHeading />}
          <RevealPieceContext value={revealPiece}>
            <Questions reveal={reveal} />
          </RevealPieceContext>
        </FormScrollView>
        {isRestored && <DraftBanner />}
      </View>
      <SaveFooter
        bottomInset={bottomInset}
        standalone={standalone}
        isLow={isLow}
        onLayout={(event) => setFooterHeight(event.nativeEvent.layout.height)}
      />
    </View>
  );
}

/** Lies over the form, which would jump under her thumb otherwise when it goes. */
function DraftBanner() {
  const { t } = useI18nContext();
  const { setState } = useLogFormStore();
  // The effect hangs on setState alone. Were that a new function on each drawing, the countdown
  // would start over each time.
  useEffect(() => {
    // Clearing the flag in the store is what removes the banner, since LogEditor mounts it only
    // while isRestored is true.
    const timer = setTimeout(() => setState({ isRestored: false }), BANNER_MS);
    // Stops the countdown when the banner goes before its time, for instance because she leaves
    // the form.
    return () => clearTimeout(timer);
  }, [setState]);

  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <Row
      accessibilityLiveRegion="polite"
      gap="sm"
      style={[
        styles.banner,
        {
          paddingHorizontal: spacing.md,
          backgroundColor: colors.surface,
          borderColor: colors.success,
          borderRadius: borderRadius.full,
        },
      ]}>
      <Icon name="cloud-done-outline" size={18} color={colors.success} />
      <Text variant="caption" color="text">
        {t('log.draftRestoredLabel')}
      </Text>
    </Row>
  );
}

/**
 * Asks useLogDay what suits this day and hands the result on: the variant to the hero, the fields
 * to the launcher, the switch only where fields are hidden. It is drawn inside RevealPieceContext,
 * so what lies below can reach revealPiece.
 */
function Questions({ reveal }: { reveal: (top: number) => void }) {
  const day = useLogDay();
  // Takes expand out of the launcher's props because the hero needs it: its test button opens the
  // TEST_PHOTO field in the launcher. Where the day offers no tests, the hero gets undefined in
  // place of a handler.
  const { expand, ...launcher } = useLogCategoryLauncher();
  return (
    <>
      {!day.isMale && <AssistantButton />}
      <LogHero
        variant={day.heroVariant}
        isOvulation={day.isOvulation}
        onTakeTest={day.offersTests ? () => expand(LogFieldName.TEST_PHOTO) : undefined}
      />
      <LogCategoryLauncher {...launcher} fields={day.fields} reveal={reveal} />
      {day.hasHiddenFields && <AllFieldsSwitch isOn={day.showAllFields} onPress={day.toggleAllFields} />}
    </>
  );
}

function AssistantButton() {
  const { t } = useI18nContext();
  const router = useRouter();
  // Has three states: undefined while unknown, then true or false. The remembered value is a
  // number, so true is kept as 1 and false as 0, while undefined is passed through as no answer
  // yet. Anything but 1 hides the button.
  const isAvailable = useAiAvailable();
  // As last time until the service has said: a late button would push down what she is pressing. The chat asks for itself.
  const isShown = useLastTime('assistant', isAvailable === undefined ? undefined : Number(isAvailable)) === 1;
  if (!isShown) return null;
  return (
    <Button
      variant="outline"
      icon="sparkles-outline"
      title={t('log.logWithAi')}
      accessibilityLabel={t('a11y.logWithAi')}
      onPress={() => router.push('/(app)/smart-log')}
    />
  );
}

/**
 * Holds no state of its own. The day's showAllFields decides the icon and the label, and pressing
 * only calls back to toggle it.
 */
function AllFieldsSwitch({ isOn, onPress }: { isOn: boolean; onPress: () => void }) {
  const { t } = useI18nContext();
  const { colors, spacing } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPress}
      style={[styles.row, styles.centred, { gap: spacing.sm }]}>
      <Glyph name={isOn ? 'chevron-up' : 'add'} size={18} color={colors.primary} />
      <Text color="primary">{t(isOn ? 'log.hideExtraFields' : 'log.showExtraFields')}</Text>
    </Pressable>
  );
}

/**
 * The banner is placed against the view around the scroll view, so it stays put while the form
 * scrolls. With pointerEvents set to none, a touch on it reaches the question beneath.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  banner: {
    position: 'absolute',
    top: 8,
    alignSelf: 'center',
    minHeight: 36,
    borderWidth: 1,
    pointerEvents: 'none',
  },
  centred: { minHeight: 44, justifyContent: 'center' },
});
