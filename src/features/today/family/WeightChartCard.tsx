/** Her latest weights. */
export function WeightChartCard() {
  return null;
}
