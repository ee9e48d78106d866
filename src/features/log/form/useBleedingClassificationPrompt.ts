import { currentSession, useAnswerBleeding, type SavedDailyLog } from '@ambrel/api-client';
import {
  type BleedingAnswer,
  BleedingIntensity,
  flowOf,
  hasPeriod,
  NOTHING_SAID,
  startsPeriod,
} from '@ambrel/domain';

import { useI18nContext } from '@/i18n';
import { useConfirm, useSnackbar, useTheme } from '@/ui';

interface SavedBleeding {
  /** The answer to the save. */
  result: SavedDailyLog;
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
  const { mutateAsync: answerBleeding, isPending: isResolving } = useAnswerBleeding();

  const send = async (date: string, answer: BleedingAnswer) => {
    const session = currentSession();
    try {
      return await answerBleeding({ date, answer });
    } catch {
      show({ message: t('alert.logSaveError'), type: 'error', session });
      return null;
    }
  };

  const askWhetherPeriod = ({ result, isIntensityGuessed, onResolved }: SavedBleeding) => {
    const isNearPeriod = result.bleedingClassificationPrompt?.kind === 'NEAR_PERIOD';

    const startPeriod = async () => {
      const saved = await send(result.date, hasPeriod(true));
      if (saved?.periodStartConflict) askWhichStart({ result: saved, onResolved });
      else onResolved();
    };
    const callItSpotting = async () => {
      if (isIntensityGuessed) await send(result.date, () => flowOf(BleedingIntensity.SPOTTING, false));
      else if (isNearPeriod) await send(result.date, startsPeriod(false));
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

  const askWhichStart = ({ result, onResolved }: SavedBleeding) => {
    const other = result.periodStartConflict?.conflictDate ?? '';
    const answerWith = (date: string, answer: BleedingAnswer) => async () => {
      await send(date, answer);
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
          onPress: answerWith(result.date, startsPeriod(false)),
        },
        {
          label: t('log.conflictKeepAsRegular', { date: other }),
          variant: 'outline',
          onPress: answerWith(other, startsPeriod(false)),
        },
        {
          label: t('log.conflictDeleteBleeding', { date: other }),
          variant: 'danger',
          onPress: answerWith(other, () => startsPeriod(false)(NOTHING_SAID)),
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
