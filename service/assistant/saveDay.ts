import type { DailyLog, ToolAction } from '@ambrel/api-client';
import { updateDailyLogSchema } from '@ambrel/domain';

import { questionAfter, type BleedingQuestion } from '../daily-logs/bleedingQuestion';
import { dailyLogs, emptyLog } from '../daily-logs/dailyLogs';
import { own, type Call } from '../http';
import { listed, spoken } from '../wording';
import type { Finding } from './finding';

export interface SavedDay {
  date: string;
  changed: Partial<DailyLog>;
  actions: ToolAction[];
  /** What was written down, in her words. */
  taken: string[];
  /** What no day's log can hold, such as a temperature of 20 °C. */
  refused: string[];
  /** What only she can say about the bleeding. */
  doubt: string | undefined;
}

/** Writes what she told about a day into its log. What was there and is not spoken of stays. */
export function saveDay(call: Call, date: string, findings: Finding[]): SavedDay {
  const logs = own(call, dailyLogs);
  let log = logs.get(date) ?? emptyLog(date);
  let changed: Partial<DailyLog> = {};
  const taken: Finding[] = [];
  const refused: string[] = [];

  for (const finding of findings) {
    const change = finding.change(log);
    if (!updateDailyLogSchema.safeParse(change).success) {
      refused.push(finding.summary);
      continue;
    }
    log = { ...log, ...change };
    changed = { ...changed, ...change };
    taken.push(finding);
  }
  if (taken.length > 0) logs.put(date, log);

  return {
    date,
    changed,
    actions: actionsOf(date, taken),
    taken: taken.map(({ summary }) => summary),
    refused,
    doubt: doubtOf(questionAfter(call, changed, log)),
  };
}

function doubtOf({
  bleedingClassificationPrompt,
  periodStartConflict,
}: BleedingQuestion): string | undefined {
  if (bleedingClassificationPrompt) return 'Is this the start of a new period?';
  if (!periodStartConflict) return undefined;
  return `You marked **${spoken(periodStartConflict.conflictDate)}** as the start of a period too. Is this really another one?`;
}

/** One for each tool, however many findings it had to write. */
function actionsOf(date: string, findings: Finding[]): ToolAction[] {
  const tools = [...new Set(findings.map(({ toolName }) => toolName))];
  return tools.map((toolName) => {
    const summaries = findings
      .filter((finding) => finding.toolName === toolName)
      .map(({ summary }) => summary);
    return { toolName, args: { date }, result: `Logged for ${date}: ${listed(summaries)}` };
  });
}
