interface DayToLog {
  isMale: boolean;
  /** Whose calendar is shown. Absent for her own. */
  partnerId?: string;
  isVirtual: boolean;
  dateStr: string;
  todayStr: string;
}

/** Whether a long press may log something. It writes to her own diary, so nobody should take it for a partner's. */
export function canQuickLogDay({ isMale, partnerId, isVirtual, dateStr, todayStr }: DayToLog): boolean {
  return dateStr <= todayStr && (isMale || (!partnerId && !isVirtual));
}
