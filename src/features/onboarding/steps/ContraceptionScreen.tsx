import { ContraceptionMethodType } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { Button, Chip, TextInput, TextLink } from '@/ui';
import { METHOD_KEYS } from '../complete/summaryLabels';
import { OnboardingStep } from '../flow/OnboardingStep';
import { stepStyles } from './stepStyles';
import { useContraceptionOnboardingScreen } from './useContraceptionOnboardingScreen';

const METHODS = Object.values(ContraceptionMethodType).filter(
  (method) => method !== ContraceptionMethodType.EMERGENCY,
);

const MAX_PRODUCT_LENGTH = 200;

export function ContraceptionScreen() {
  const { t } = useI18nContext();
  const { selected, setSelected, product, setProduct, showProduct, isSaving, handleNext, handleSkip } =
    useContraceptionOnboardingScreen();
  return (
    <OnboardingStep
      step={8}
      title={t('onboarding.contraceptionTitle')}
      explanation={t('onboarding.contraceptionSubtitle')}>
      {METHODS.map((method) => (
        <Chip
          key={method}
          label={t(METHOD_KEYS[method]!)}
          selected={method === selected}
          onPress={() => setSelected(method)}
          style={stepStyles.choice}
        />
      ))}
      {showProduct && (
        <TextInput
          label={t('onboarding.productName')}
          placeholder={t('onboarding.productPlaceholder')}
          value={product}
          onChangeText={setProduct}
          maxLength={MAX_PRODUCT_LENGTH}
          returnKeyType="done"
        />
      )}
      <Button title={t('common.continue')} loading={isSaving} onPress={handleNext} />
      <TextLink title={t('common.skip')} color="textSecondary" disabled={isSaving} onPress={handleSkip} />
    </OnboardingStep>
  );
}
