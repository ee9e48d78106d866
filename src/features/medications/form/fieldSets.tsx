/*
 * Draws the inputs that depend on the kind of medication. FIELDS_OF_VARIANT gives one component
 * for each variant, and these are put together from the same small fields further down. The fields
 * don't keep what she enters: they read values and report a change through set as a partial
 * object, which the owner of the values has to merge. Numbers stay text while she types. Where a
 * variant shows the start date, a stored medication has it as plain text.
 */
import { dateOfDay, formatDisplayDate, MedicationSubcategory } from '@ambrel/domain';
import { useState, type ComponentType, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import {
  ChoiceChips,
  DatePickerField,
  LabelValueRow,
  ListGroup,
  Notice,
  Row,
  SwitchRow,
  Text,
  TextInput,
  type TextInputProps,
} from '@/ui';
import { expiryDay, type MedicationFormVariant } from '../schedule/formVariants';
import { nextInjectionDay } from '../schedule/nextInjection';
import { wholeNumber, type ScheduleFields } from '../schedule/scheduleFields';
import type { MedicationFormValues } from './formValues';

interface FieldSetProps {
  values: MedicationFormValues;
  set: (changes: Partial<MedicationFormValues>) => void;
  /** The day on which it began can't be changed any more. */
  isStored: boolean;
}

/** What each kind of medication asks for besides its name. */
export const FIELDS_OF_VARIANT: Record<MedicationFormVariant, ComponentType<FieldSetProps>> = {
  daily_pill: DailyPillFields,
  course: CourseFields,
  cyclic: CyclicFields,
  long_acting: LongActingFields,
  injection: InjectionFields,
};

/**
 * A function declaration and not a const arrow, like the other four in the table:
 * FIELDS_OF_VARIANT reads them when the module loads, before a const down here would have its
 * value.
 */
function DailyPillFields(props: FieldSetProps) {
  const { t } = useI18nContext();
  const { subcategory } = props.values;
  return (
    <>
      <DosageField {...props} />
      <BrandField {...props} />
      {subcategory === MedicationSubcategory.COC && <PillBreakFields {...props} />}
      {subcategory === MedicationSubcategory.POP && <Notice text={t('medications.popWarning')} />}
    </>
  );
}

/**
 * The two dates are made once and placed in one of two ways. Two pickers fit side by side, but a
 * stored start date is a row of label and value and gets the full width.
 */
function CourseFields(props: FieldSetProps) {
  const { t } = useI18nContext();
  const { values, set, isStored } = props;
  // Without a start date the end has no lower bound.
  const endDate = (
    <DatePickerField
      label={t('medications.endDate')}
      placeholder="–"
      value={values.endDate}
      minimumDate={values.startDate ? dateOfDay(values.startDate) : undefined}
      onChange={(day) => set({ endDate: day })}
    />
  );
  const startDate = <StartDateField {...props} label={t('medications.startDate')} />;
  return (
    <>
      <DosageField {...props} />
      <NumberField {...props} label={t('medications.countPerDay')} name="countPerDay" />
      {isStored ? (
        <>
          {startDate}
          {endDate}
        </>
      ) : (
        <SideBySide start={startDate} end={endDate} />
      )}
      <BrandField {...props} />
    </>
  );
}

function CyclicFields(props: FieldSetProps) {
  const { t } = useI18nContext();
  return (
    <>
      <SideBySide
        start={<NumberField {...props} label={t('medications.daysOn')} name="daysOn" />}
        end={<NumberField {...props} label={t('medications.daysOff')} name="daysOff" />}
      />
      <StartDateField {...props} label={t('medications.startDate')} />
      <BrandField {...props} />
    </>
  );
}

/**
 * The expiry is worked out from values on each render, so it follows the date as she picks it and
 * isn't itself set as a value.
 */
function LongActingFields(props: FieldSetProps) {
  const { t } = useI18nContext();
  const { subcategory, startDate } = props.values;
  const expiresOn = subcategory && expiryDay(subcategory, startDate);
  return (
    <>
      <BrandField {...props} />
      <StartDateField {...props} label={t('medications.dateInserted')} isPast />
      {expiresOn && <LabelValueRow label={t('medications.expiresAt')} value={expiresOn} />}
    </>
  );
}

/**
 * startDate holds the last injection here, not the first. wholeNumber reads the typed interval,
 * and the line on the next injection appears once nextInjectionDay gives a day.
 */
function InjectionFields(props: FieldSetProps) {
  const { t } = useI18nContext();
  const { startDate, intervalDays } = props.values;
  const next = nextInjectionDay(startDate, wholeNumber(intervalDays));
  return (
    <>
      <BrandField {...props} />
      <StartDateField {...props} label={t('medications.lastInjectionDate')} isPast />
      <NumberField {...props} label={t('medications.intervalDays')} name="intervalDays" />
      {next && <Text variant="caption">{t('medications.detail.nextInjection', { date: next })}</Text>}
    </>
  );
}

/**
 * Written like the other rhythms, so that one split serves all three choices.
 */
const NO_BREAK = '0/0';

/** Whether there are days without the pill, or with one that holds nothing, and how many. */
function PillBreakFields(props: FieldSetProps) {
  const { t } = useI18nContext();
  const { values, set } = props;
  const { cocCycleMode, daysOn, daysOff } = values;
  // daysOff alone decides: '21' with '0' counts as no break. Typed numbers such as 22 and 6 match
  // no chip, so none is selected.
  const hasBreak = daysOff !== '0';
  // Turning the switch off changes cocCycleMode alone; daysOn and daysOff keep their values and
  // show again when it is turned on.
  return (
    <>
      <ListGroup>
        <SwitchRow
          title={t('medications.cocCycleMode')}
          value={cocCycleMode}
          onValueChange={(isOn) => set({ cocCycleMode: isOn })}
        />
      </ListGroup>
      {cocCycleMode && (
        <ChoiceChips
          choices={['21/7', '24/4', NO_BREAK]}
          selected={hasBreak ? `${daysOn}/${daysOff}` : NO_BREAK}
          labelOf={(rhythm) => (rhythm === NO_BREAK ? t('medications.cocContinuous') : rhythm)}
          onPress={(rhythm) => {
            // '24/4' gives '24' and '4'. The fallbacks are there for the types, as each of the
            // choices has a slash.
            const [on = '', off = ''] = rhythm.split('/');
            set({ daysOn: on, daysOff: off });
          }}
        />
      )}
      {cocCycleMode && hasBreak && (
        <SideBySide
          start={<NumberField {...props} label={t('medications.cocDaysOn')} name="daysOn" />}
          end={<NumberField {...props} label={t('medications.cocDaysOff')} name="daysOff" />}
        />
      )}
    </>
  );
}

function DosageField(props: FieldSetProps) {
  const { t } = useI18nContext();
  return (
    <TextField
      {...props}
      name="dosage"
      label={t('medications.dosageLabel')}
      placeholder={t('medications.dosagePlaceholder')}
    />
  );
}

function BrandField(props: FieldSetProps) {
  const { t } = useI18nContext();
  return (
    <TextField
      {...props}
      name="product"
      label={t('medications.productLabel')}
      placeholder={t('medications.productPlaceholder')}
    />
  );
}

/**
 * The number pad only changes the keyboard: the value stays text and has to be read as a number
 * later, as InjectionFields does with wholeNumber.
 */
const NumberField = (props: TextFieldProps) => <TextField {...props} keyboardType="number-pad" />;

interface TextFieldProps extends FieldSetProps, Pick<TextInputProps, 'placeholder' | 'keyboardType'> {
  label: string;
  /**
   * Limited to keys whose value is text, since the value goes straight into the input.
   */
  name: 'dosage' | 'product' | keyof ScheduleFields;
}

/**
 * isStored is taken out so that it doesn't reach TextInput with the rest.
 */
function TextField({ values, set, isStored: _isStored, name, ...input }: TextFieldProps) {
  return (
    <TextInput
      {...input}
      value={values[name]}
      onChangeText={(text) => set({ [name]: text })}
      maxLength={200}
      returnKeyType="done"
    />
  );
}

interface StartDateFieldProps extends FieldSetProps {
  label: string;
  /** It has happened already. */
  isPast?: boolean;
}

function StartDateField({ values, set, isStored, label, isPast = false }: StartDateFieldProps) {
  const { locale } = useI18nContext();
  // Set once on mount, so the latest day allowed stays the same from render to render.
  const [now] = useState(() => new Date());
  const { startDate } = values;
  if (isStored) {
    return (
      startDate && <LabelValueRow label={label} value={formatDisplayDate({ dateStr: startDate, locale })} />
    );
  }
  // isPast closes the days after now, for a device put in or an injection given; a course may
  // start later.
  return (
    <DatePickerField
      label={label}
      value={startDate}
      maximumDate={isPast ? now : undefined}
      onChange={(day) => set({ startDate: day })}
    />
  );
}

/**
 * Aligned at the bottom, so that the inputs stay level when one label wraps and the other doesn't.
 */
function SideBySide({ start, end }: { start: ReactNode; end: ReactNode }) {
  return (
    <Row gap="md" align="flex-end">
      <View style={styles.half}>{start}</View>
      <View style={styles.half}>{end}</View>
    </Row>
  );
}

const styles = StyleSheet.create({
  half: { flex: 1 },
});
