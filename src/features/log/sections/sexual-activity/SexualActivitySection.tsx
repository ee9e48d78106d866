import { LogFieldName } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useLogFormFields, useLogFormValue } from '../../form/LogFormContext';
import { LogSectionCard } from '../../LogSectionCard';
import { TextLink } from '../TextLink';
import { ActivityCard } from './ActivityCard';

export function SexualActivitySection() {
  const { t } = useI18nContext();
  const activities = useLogFormValue((form) => form.sexualActivities);
  const { addSexualActivity } = useLogFormFields();
  return (
    <LogSectionCard field={LogFieldName.SEXUAL_ACTIVITY} title={t('log.sexualActivity')}>
      {activities.map((activity, index) => (
        <ActivityCard key={index} activity={activity} index={index} />
      ))}
      <TextLink title={t('log.addSexualActivity')} onPress={addSexualActivity} />
    </LogSectionCard>
  );
}
