export { MedicationReminders } from './reminders/MedicationReminders';
export { formatSchedule } from './schedule/formatSchedule';
