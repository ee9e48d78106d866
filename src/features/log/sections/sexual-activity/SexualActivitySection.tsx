/*
 * Lists the day's sexual activities from the form, one card each, above a link that adds another.
 * Each card is given its position, by which it changes or removes its entry.
 */
import { useI18nContext } from '@/i18n';
import { TextLink } from '@/ui';
import { useLogFormFields, useLogFormValue } from '../../form/LogFormContext';
import { ActivityCard } from './ActivityCard';

export function SexualActivitySection() {
  const { t } = useI18nContext();
  const activities = useLogFormValue((form) => form.sexualActivities);
  const { addSexualActivity } = useLogFormFields();
  return (
    <>
      {activities.map((activity, index) => (
        <ActivityCard key={index} activity={activity} index={index} />
      ))}
      <TextLink isSmall title={t('log.addSexualActivity')} onPress={addSexualActivity} />
    </>
  );
}
