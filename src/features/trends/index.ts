export { CycleCharts } from './CycleCharts';
export { LatestValues } from './LatestValues';
