export { LogFieldSettingsScreen as default } from '@/features/log/LogFieldSettingsScreen';
