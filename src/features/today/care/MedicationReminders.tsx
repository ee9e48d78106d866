/** What she still has to take today. */
export function MedicationReminders() {
  return null;
}
