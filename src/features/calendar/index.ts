export { IntakeTracker } from './day/IntakeTracker';
export { DayCell, type DayCellProps } from './month/DayCell';
export { MonthHeader } from './month/MonthHeader';
export {
  getDeviceFirstDayOfWeek,
  getLeadingDates,
  getMonthDays,
  getStartPadding,
  getTrailingDates,
  getWeekdayKeys,
  monthOfDay,
  shiftMonth,
  type Month,
} from './month/grid';
