export { IntakeTracker } from './day/IntakeTracker';
export { DayCell, type DayCellProps } from './month/DayCell';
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
