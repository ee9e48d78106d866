import {
  currentSession,
  useUpsertDailyLog,
  type DailyLogChange,
  type SavedDailyLog,
} from '@ambrel/api-client';
import { BleedingIntensity } from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useConfirm, useSnackbar, useTheme } from '@/ui';

interface SavedBleeding {
  /** The answer to the save. */
  result: SavedDailyLog;
  date: string;
  bleedingIntensity: BleedingIntensity | null;
  /** She said "yes" with one press. How heavy it is was not asked, so "just spotting" is stored as that. */
  isIntensityGuessed?: boolean;
  /** Runs once, when she has answered or closed the question. */
  onResolved: () => void;
}

/** Asks what the service could not tell by itself about a saved bleeding, and sends her answer. */
export function useBleedingClassificationPrompt() {
  const { t } = useI18nContext();
  const { colors } = useTheme().theme;
  const confirm = useConfirm();
  const { show } = useSnackbar();
  const { mutateAsync: upsert, isPending: isResolving } = useUpsertDailyLog();

  const send = async (change: DailyLogChange) => {
    const session = currentSession();
    try {
      return await upsert(change);
    } catch {
      show({ message: t('alert.logSaveError'), type: 'error', session });
      return null;
    }
  };

  const askWhetherPeriod = ({ result, ...bleeding }: SavedBleeding) => {
    const { date, bleedingIntensity, isIntensityGuessed, onResolved } = bleeding;
    const isNearPeriod = result.bleedingClassificationPrompt?.kind === 'NEAR_PERIOD';

    const startPeriod = async () => {
      const answer = await send({ date, bleedingIntensity, isPeriodStart: true });
      if (answer?.periodStartConflict) askWhichStart({ ...bleeding, result: answer });
      else onResolved();
    };
    const callItSpotting = async () => {
      const spotting = isIntensityGuessed ? BleedingIntensity.SPOTTING : bleedingIntensity;
      if (isNearPeriod || isIntensityGuessed) {
        await send({ date, bleedingIntensity: spotting, isPeriodStart: false });
      }
      onResolved();
    };

    confirm({
      icon: 'water-outline',
      iconColor: colors.period,
      title: t('log.classifyBleedingTitle'),
      message: t(
        isNearPeriod ? 'log.classifyBleedingMessageNearPeriod' : 'log.classifyBleedingMessageMidCycle',
      ),
      actions: [
        { label: t('log.classifyNewPeriod'), variant: 'primary', onPress: startPeriod },
        { label: t('log.classifySpotting'), variant: 'ghost', onPress: callItSpotting },
      ],
      onDismiss: onResolved,
    });
  };

  const askWhichStart = ({ result, date, bleedingIntensity, onResolved }: SavedBleeding) => {
    const other = result.periodStartConflict?.conflictDate ?? '';
    const answerWith = (change: DailyLogChange) => async () => {
      await send(change);
      onResolved();
    };

    confirm({
      icon: 'git-compare-outline',
      title: t('log.periodStartConflictTitle'),
      message: t('log.periodStartConflictMessage', { date: other }),
      actions: [
        {
          label: t('log.conflictKeepPrevious', { date: other }),
          variant: 'primary',
          onPress: answerWith({ date, isPeriodStart: false, bleedingIntensity }),
        },
        {
          label: t('log.conflictKeepAsRegular', { date: other }),
          variant: 'outline',
          onPress: answerWith({ date: other, isPeriodStart: false }),
        },
        {
          label: t('log.conflictDeleteBleeding', { date: other }),
          variant: 'danger',
          onPress: answerWith({ date: other, bleedingIntensity: null, isPeriodStart: false }),
        },
      ],
      onDismiss: onResolved,
    });
  };

  /** True when it has asked something. The caller is done only with `onResolved` then. */
  const handleBleedingResult = (bleeding: SavedBleeding): boolean => {
    const { bleedingClassificationPrompt, periodStartConflict } = bleeding.result;
    if (bleedingClassificationPrompt) askWhetherPeriod(bleeding);
    else if (periodStartConflict) askWhichStart(bleeding);
    return Boolean(bleedingClassificationPrompt ?? periodStartConflict);
  };

  return { handleBleedingResult, isResolving };
}
