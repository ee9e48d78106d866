export { HealthSyncSettingsScreen as default } from '@/features/health-sync/settings/HealthSyncSettingsScreen';
