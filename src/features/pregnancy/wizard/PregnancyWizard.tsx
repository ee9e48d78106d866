/*
 * Leads through three steps in a bottom sheet: what changes, the date, the confirmation. The state
 * lives in usePregnancyWizard, called here above the steps, so that it survives moving between
 * them; the second and third step get the whole of it. The first two go on through setStep, the
 * last one ends through the hook's handleConfirm.
 */
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { BottomSheet, Button, Row, Stack, TextLink, useReaderFocus, useTheme } from '@/ui';
import { StepConfirmation } from './StepConfirmation';
import { StepCongratulations } from './StepCongratulations';
import { StepDateInput } from './StepDateInput';
import { usePregnancyWizard } from './usePregnancyWizard';

interface PregnancyWizardProps {
  visible: boolean;
  /** She leaves, or the pregnancy has begun and there is no `onComplete`. */
  onClose: () => void;
  /** The pregnancy has begun. */
  onComplete?: () => void;
}

/** Begins a pregnancy. Its host shows and hides it, and decides what follows. */
export function PregnancyWizard({ visible, onClose, onComplete }: PregnancyWizardProps) {
  const { t, isRTL } = useI18nContext();
  // The hook calls its onClose once the pregnancy has begun, so onComplete takes that place if
  // there is one. The sheet and the cancel button keep the plain onClose.
  const wizard = usePregnancyWizard({ onClose: onComplete ?? onClose });
  const { step, setStep, goBack } = wizard;
  // Handed to whichever step is shown, which puts it on its heading.
  const focus = useReaderFocus(step);

  return (
    <BottomSheet visible={visible} onClose={onClose} page={step}>
      <Stack gap="lg">
        <StepDots step={step} />
        {step > 1 && (
          <Row align="stretch">
            <TextLink
              title={`${isRTL ? '→' : '←'} ${t('common.back')}`}
              accessibilityLabel={t('common.back')}
              onPress={goBack}
            />
          </Row>
        )}
        {step === 1 && <StepCongratulations focus={focus} onContinue={() => setStep(2)} />}
        {step === 2 && <StepDateInput {...wizard} focus={focus} onContinue={() => setStep(3)} />}
        {step === 3 && <StepConfirmation {...wizard} focus={focus} />}
        <Button title={t('common.cancel')} variant="plain" onPress={onClose} />
      </Stack>
    </BottomSheet>
  );
}

/**
 * Has to match the steps that the hook knows: the dots and the spoken total come from here.
 */
const STEPS = [1, 2, 3];

/**
 * At step 2 the first two dots are coloured, and the second is 24 wide instead of 8.
 */
function StepDots({ step }: { step: number }) {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  return (
    <Row
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('onboarding.progress.step', { current: step, total: STEPS.length })}
      aria-valuemin={1}
      aria-valuemax={STEPS.length}
      aria-valuenow={step}
      gap="sm"
      align="stretch"
      justify="center">
      {STEPS.map((own) => (
        <View
          key={own}
          style={[
            styles.dot,
            own === step && styles.current,
            { backgroundColor: own <= step ? colors.primary : colors.border },
          ]}
        />
      ))}
    </Row>
  );
}

const styles = StyleSheet.create({
  dot: { width: 8, height: 8, borderRadius: 4 },
  current: { width: 24 },
});
