export {
  deleteOurHealthData,
  hasOwnHealthData,
  isHealthAvailable,
  requestHealthPermissions,
  syncHealthData,
} from './healthData';
export { isOthersPhone } from './ownPhone';
export { HEALTH_SYNC_TASK, syncInBackground } from './run/backgroundSync';
export { SYNC_STATE_LABEL_KEYS } from './syncStateLabels';
export { useHealthAccess } from './useHealthAccess';
export { useHealthSync } from './useHealthSync';
