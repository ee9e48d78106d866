export { getHealthPlatform, isHealthAvailable, requestHealthPermissions, syncHealthData } from './healthData';
export { HEALTH_SYNC_TASK, syncInBackground } from './run/backgroundSync';
export { useHealthSync } from './useHealthSync';
