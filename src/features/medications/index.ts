export { MedicationReminders } from './reminders/MedicationReminders';
