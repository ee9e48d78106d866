/** Asks whether her period has come back after the birth. */
export function ReturnToCycleCard() {
  return null;
}
