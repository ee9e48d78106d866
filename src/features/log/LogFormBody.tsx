import { useLogFields } from '@ambrel/api-client';

import { useI18nContext } from '@/i18n';
import { ErrorRetry, Skeleton, Stack, useTheme } from '@/ui';
import { LogFormContext } from './form/LogFormContext';
import { useLogForm } from './form/useLogForm';
import { LogEditor } from './LogEditor';
import { useCycleOfDay } from './useCycleOfDay';

export interface LogFormBodyProps {
  date: string;
  /** The room below the buttons. */
  bottomInset?: number;
  /** A screen of its own, which closes after a save and asks before it loses changes. */
  standalone?: boolean;
}

/** One day of her diary, to be written or changed. Another day starts it over. */
export const LogFormBody = (props: LogFormBodyProps) => <Day key={props.date} {...props} />;

function Day({ date, bottomInset = 12, standalone = false }: LogFormBodyProps) {
  const { t } = useI18nContext();
  const { store, hasExistingLog, isError, refetch } = useLogForm(date);
  const fields = useLogFields();
  const cycleOfDay = useCycleOfDay(date);

  if (isError || (fields.isError && !fields.data)) {
    const retry = () => Promise.all([refetch(), fields.refetch()]);
    return <ErrorRetry message={t('log.errorLoading')} onRetry={retry} />;
  }
  if (!store || !fields.data || !cycleOfDay) return <Placeholder />;
  return (
    <LogFormContext value={store}>
      <LogEditor
        date={date}
        cycleOfDay={cycleOfDay}
        hasExistingLog={hasExistingLog}
        bottomInset={bottomInset}
        standalone={standalone}
      />
    </LogFormContext>
  );
}

function Placeholder() {
  const { spacing, borderRadius } = useTheme().theme;
  return (
    <Stack gap="md" style={{ padding: spacing.md }}>
      <Skeleton width="60%" height={28} />
      {[180, 72, 72].map((height, i) => (
        <Skeleton key={i} height={height} borderRadius={borderRadius.lg} />
      ))}
    </Stack>
  );
}
