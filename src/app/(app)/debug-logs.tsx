export { DebugLogsScreen as default } from '@/shell';
