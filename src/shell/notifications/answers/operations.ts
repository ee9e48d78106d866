import {
  keepNotificationType,
  logIntake,
  mutePushType,
  queryClient,
  quickLog,
  refreshAfter,
  type Fact,
} from '@ambrel/api-client';
import { IntakeStatus, medicationDay, type QuickLogAction, type QuickLogValue } from '@ambrel/domain';

export interface AnswerOperations {
  quickLogFn: (answer: { action: QuickLogAction; value: QuickLogValue }) => Promise<void>;
  logMedicationIntakeFn: (intake: { medicationId: string; date?: string }) => Promise<void>;
  onEngagementKeep: (type: string) => Promise<void>;
  onEngagementTurnOff: (type: string) => Promise<void>;
}

/** What her answers do with the service. They need no screen, and one that is open shows the change. */
export const answerOperations: AnswerOperations = {
  quickLogFn: (answer) => change('day', quickLog(answer)),

  logMedicationIntakeFn({ medicationId, date = medicationDay() }) {
    const input = { date, status: IntakeStatus.TAKEN, takenAt: new Date().toISOString() };
    return change('medication', logIntake({ id: medicationId, input }));
  },

  onEngagementKeep: keepNotificationType,

  async onEngagementTurnOff(type) {
    await change('preferences', mutePushType(type));
    await keepNotificationType(type); // she has answered, and isn't asked again
  },
};

async function change(fact: Fact, request: Promise<unknown>): Promise<void> {
  await request;
  refreshAfter(queryClient, fact);
}
