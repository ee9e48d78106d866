export { getHealthPlatform, isHealthAvailable, requestHealthPermissions, syncHealthData } from './healthData';
export { useHealthSync } from './useHealthSync';
