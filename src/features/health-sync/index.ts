export {
  deleteOurHealthData,
  hasOwnHealthData,
  requestHealthPermissions,
  syncHealthData,
} from './healthData';
export { HEALTH_SYNC_TASK, syncInBackground } from './run/backgroundSync';
export { SYNC_STATE_LABEL_KEYS } from './syncStateLabels';
export { useHealthAccess } from './useHealthAccess';
export { useHealthSync } from './useHealthSync';
