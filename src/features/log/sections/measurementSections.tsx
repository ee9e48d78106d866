import { useRef, type ComponentRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Row, Text, TextInput } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../form/LogFormContext';
import { TemperatureInput } from './TemperatureInput';

// Typed numbers. They stay as she types them until the day is saved, which is also when they are checked.

export function TemperatureSection() {
  const { t } = useI18nContext();
  return <TemperatureInput label={t('log.bodyTemperature')} />;
}

export function WeightSection() {
  const { t } = useI18nContext();
  const weight = useLogFormValue((form) => form.weightKg);
  const { setWeightKg } = useLogFormFields();
  return (
    <TextInput
      label={t('log.weightKgLabel')}
      value={weight}
      onChangeText={setWeightKg}
      placeholder={t('log.weightKgPlaceholder')}
      keyboardType="decimal-pad"
      returnKeyType="done"
    />
  );
}

export function BloodPressureSection() {
  const { t } = useI18nContext();
  const sys = useLogFormValue((form) => form.bloodPressureSys);
  const dia = useLogFormValue((form) => form.bloodPressureDia);
  const { setBloodPressure } = useLogFormFields();
  const diastolicField = useRef<ComponentRef<typeof TextInput>>(null);

  return (
    <Row gap="sm" align="flex-end">
      <View style={styles.half}>
        <TextInput
          label={t('log.systolic')}
          value={sys}
          onChangeText={(text) => setBloodPressure({ sys: text, dia })}
          placeholder="120"
          keyboardType="number-pad"
          returnKeyType="next"
          submitBehavior="submit"
          onSubmitEditing={() => diastolicField.current?.focus()}
        />
      </View>
      <Text variant="heading" color="textSecondary" style={styles.slash}>
        /
      </Text>
      <View style={styles.half}>
        <TextInput
          ref={diastolicField}
          label={t('log.diastolic')}
          value={dia}
          onChangeText={(text) => setBloodPressure({ sys, dia: text })}
          placeholder="80"
          keyboardType="number-pad"
          returnKeyType="done"
        />
      </View>
    </Row>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
  slash: { marginBottom: 6 },
});
