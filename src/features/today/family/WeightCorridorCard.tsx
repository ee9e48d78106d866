/** Whether her weight gain is in the recommended range. */
export function WeightCorridorCard() {
  return null;
}
