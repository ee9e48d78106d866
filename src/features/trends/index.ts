export { CycleCharts } from './today/CycleCharts';
export { LatestValues } from './today/LatestValues';
