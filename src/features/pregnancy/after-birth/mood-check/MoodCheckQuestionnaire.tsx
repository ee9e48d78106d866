/*
 * Leads her through the mood check one question at a time and then swaps the questions for the
 * result. All state lives in one hook, whose whole return value is spread into the progress, the
 * question and the navigation; these hold no state of their own. A press on an answer or a button
 * calls back into the hook, which renders the next step. Submitting sets the result, and from then
 * on only the result is rendered.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Button, Card, Glyph, ProgressBar, Row, Stack, Text, useTheme } from '@/ui';
import { MoodCheckResult } from './MoodCheckResult';
import { useEpdsQuestionnaire } from './useEpdsQuestionnaire';

/** Asks one question at a time, and shows what the answers mean. */
export function MoodCheckQuestionnaire() {
  const questionnaire = useEpdsQuestionnaire();
  const { result, isSubmitting, handleSubmit } = questionnaire;

  // The result stays in place during a second attempt to save, since only the saving flag changes
  // meanwhile. The same submit handler serves as the retry, because the hook still holds her
  // answers.
  if (result) return <MoodCheckResult {...result} isSaving={isSubmitting} onSaveAgain={handleSubmit} />;
  return (
    <Stack gap="lg">
      <Progress {...questionnaire} />
      <Question {...questionnaire} />
      <Navigation {...questionnaire} />
    </Stack>
  );
}

/**
 * Derived from the hook, so a field added or renamed there reaches the parts below without a
 * second declaration.
 */
type Questionnaire = ReturnType<typeof useEpdsQuestionnaire>;

function Progress({ currentIndex, totalQuestions, progress }: Questionnaire) {
  const { t } = useI18nContext();
  // The index counts from zero and the text from one: index 0 of 10 gives current 1 and total 10.
  // The same text labels the bar for screen readers.
  const text = t('moodCheck.questionProgress', { current: currentIndex + 1, total: totalQuestions });
  return (
    <Stack gap="sm">
      <Text variant="caption" align="center">
        {text}
      </Text>
      <ProgressBar progress={progress} accessibilityLabel={text} />
    </Stack>
  );
}

/**
 * A question without an answer has null here, which equals no option, so no radio is chosen. After
 * going back, the stored answer marks its option again.
 */
function Question({ currentQuestion, currentAnswer, selectAnswer }: Questionnaire) {
  const { t } = useI18nContext();
  const { spacing } = useTheme().theme;
  return (
    <Card style={{ gap: spacing.md }}>
      <Text variant="subheading" accessibilityRole="header" accessibilityLiveRegion="polite">
        {t(currentQuestion.titleKey)}
      </Text>
      <Stack accessibilityRole="radiogroup" gap="sm">
        {currentQuestion.options.map(({ value, labelKey }) => (
          <Answer
            key={labelKey}
            label={t(labelKey)}
            isChosen={value === currentAnswer}
            onPress={() => selectAnswer(value)}
          />
        ))}
      </Stack>
    </Card>
  );
}

/**
 * One radio row. The choice is shown by border, tint, glyph and weight, and told to assistive
 * technology by the aria states. The tint appends two hex digits of opacity to the theme colour,
 * about 8 percent, which works only while that colour is written as six hex digits.
 */
function Answer({ label, isChosen, onPress }: { label: string; isChosen: boolean; onPress: () => void }) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={isChosen}
      aria-selected={isChosen}
      onPress={onPress}
      style={({ pressed }) => [
        styles.answer,
        {
          gap: spacing.md,
          padding: spacing.md,
          borderRadius: borderRadius.md,
          borderColor: isChosen ? colors.primary : colors.border,
          backgroundColor: isChosen ? `${colors.primary}15` : undefined,
        },
        pressed && styles.pressed,
      ]}>
      <Glyph
        name={isChosen ? 'radio-button-on' : 'radio-button-off'}
        size={20}
        color={isChosen ? colors.primary : colors.textSecondary}
      />
      <Text color={isChosen ? 'primary' : 'text'} style={[styles.label, isChosen && styles.chosen]}>
        {label}
      </Text>
    </Pressable>
  );
}

/**
 * On the first question an empty view takes the place of the back button, so that the other button
 * keeps its half of the row. The last question offers submitting instead of going on.
 */
function Navigation({ currentAnswer, isFirstQuestion, isLastQuestion, ...questionnaire }: Questionnaire) {
  const { t } = useI18nContext();
  // Compared with null rather than tested for truth, so that an answer with the value 0 counts as
  // given.
  const isUnanswered = currentAnswer === null;
  return (
    <Row gap="md" align="stretch">
      {isFirstQuestion ? (
        <View style={styles.button} />
      ) : (
        <Button
          title={t('common.back')}
          variant="outline"
          onPress={questionnaire.goBack}
          style={styles.button}
        />
      )}
      {isLastQuestion ? (
        <Button
          title={t('moodCheck.submit')}
          disabled={isUnanswered}
          loading={questionnaire.isSubmitting}
          onPress={questionnaire.handleSubmit}
          style={styles.button}
        />
      ) : (
        <Button
          title={t('common.next')}
          disabled={isUnanswered}
          onPress={questionnaire.goNext}
          style={styles.button}
        />
      )}
    </Row>
  );
}

const styles = StyleSheet.create({
  answer: { minHeight: 48, flexDirection: 'row', alignItems: 'center', borderWidth: 1 },
  pressed: { opacity: 0.6 },
  label: { flex: 1 },
  chosen: { fontWeight: '700' },
  button: { flex: 1 },
});
