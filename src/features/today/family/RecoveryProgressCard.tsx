/** How far her recovery from the birth has come. */
export function RecoveryProgressCard() {
  return null;
}
