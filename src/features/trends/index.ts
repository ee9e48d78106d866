export { BarChart } from './BarChart';
export { CycleCharts } from './CycleCharts';
