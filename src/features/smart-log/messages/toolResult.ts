import type { TextKey } from '@ambrel/domain';

export const TOOL_LABELS: Record<string, TextKey> = {
  log_bleeding: 'smartLog.toolLogged.bleeding',
  log_temperature: 'smartLog.toolLogged.temperature',
  log_cervical_mucus: 'smartLog.toolLogged.cervicalMucus',
  log_cervix: 'smartLog.toolLogged.cervix',
  log_symptoms: 'smartLog.toolLogged.symptoms',
  log_moods: 'smartLog.toolLogged.moods',
  log_sexual_activity: 'smartLog.toolLogged.sexualActivity',
  log_stress: 'smartLog.toolLogged.stress',
  log_notes: 'smartLog.toolLogged.notes',
  log_contraception_intake: 'smartLog.toolLogged.contraception',
  log_test_result: 'smartLog.toolLogged.testResult',
  upsert_daily_log: 'smartLog.toolLogged.dailyLog',
  extract_health_factor: 'smartLog.toolLogged.healthFactor',
};

/** What the assistant did, without its record's number, and with the day only when that isn't today. */
export function formatResult(result: string, today: string): string {
  const told = result.replace(/\.\s*Log ID:\s*\S+$/i, '').trim();
  const [, day, what] = /^Logged for (\d{4}-\d{2}-\d{2}):\s*(.+)$/s.exec(told) ?? [];
  if (day && what) return day === today ? what : `${day}: ${what}`;
  return told || result;
}
