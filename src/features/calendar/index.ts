export { DayCell, type DayCellProps } from './month/DayCell';
