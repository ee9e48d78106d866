export { LogFieldSettingsScreen as default } from '@/features/log/field-settings/LogFieldSettingsScreen';
