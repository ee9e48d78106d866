import { useLogFields } from '@ambrel/api-client';
import { useState } from 'react';

import { useI18nContext } from '@/i18n';
import { useAuthStore } from '@/session';
import { ErrorRetry, Skeleton, Stack, useTheme, useWait } from '@/ui';
import { LogFormContext } from './form/LogFormContext';
import { useLogForm } from './form/useLogForm';
import { LogEditor } from './LogEditor';
import { useCycleRecords } from './useCycleOfDay';

export interface LogFormBodyProps {
  date: string;
  /** The room below the buttons. */
  bottomInset?: number;
  /** A screen of its own, which closes after a save and asks before it loses changes. */
  standalone?: boolean;
}

/** One day of her diary, to be written or changed. Another day starts it over, and so does another person. */
export function LogFormBody(props: LogFormBodyProps) {
  const userId = useAuthStore((state) => state.userId);
  return userId && <Day key={`${userId} ${props.date}`} userId={userId} {...props} />;
}

function Day({ userId, date, bottomInset = 12, standalone = false }: LogFormBodyProps & { userId: string }) {
  const { t } = useI18nContext();
  const { store, isError, refetch } = useLogForm({ userId, date });
  const fields = useLogFields();
  const { calendar, prediction, method } = useCycleRecords(date);
  const isWaiting = useWait([fields, calendar, prediction, method].some(({ isLoading }) => isLoading));
  const [isOpen, setIsOpen] = useState(false); // for good: she may be writing

  if (isError || (fields.isError && !fields.data && !isOpen)) {
    const retry = () => Promise.all([refetch(), fields.refetch()]);
    return <ErrorRetry message={t('log.errorLoading')} onRetry={retry} />;
  }
  if (!store || isWaiting) return <Placeholder />;
  if (!isOpen) setIsOpen(true);
  return (
    <LogFormContext value={store}>
      <LogEditor bottomInset={bottomInset} standalone={standalone} />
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
