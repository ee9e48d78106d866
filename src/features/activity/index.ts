export { QuestSummaryCard } from './today/QuestSummaryCard';
