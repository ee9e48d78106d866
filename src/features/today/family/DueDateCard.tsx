/** How long it is until the birth. */
export function DueDateCard() {
  return null;
}
