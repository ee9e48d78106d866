export { QuestSummaryCard } from './QuestSummaryCard';
