import { useI18nContext } from '@/i18n';
import { TextInput } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';

/** Takes the text as she types it. Saving reads it. */
export function TemperatureInput({ label }: { label: string }) {
  const { t } = useI18nContext();
  const temperature = useLogFormValue((form) => form.temperature);
  const { setTemperature } = useLogFormFields();
  return (
    <TextInput
      label={label}
      value={temperature}
      onChangeText={setTemperature}
      placeholder={t('log.temperaturePlaceholder')}
      keyboardType="decimal-pad"
      returnKeyType="done"
    />
  );
}
