export { SyncedTabsLayout as default } from '@/features/health-sync/SyncedTabsLayout';
