/** How long her last cycles were. */
export function CycleCharts() {
  return null;
}
