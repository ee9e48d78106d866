export { IntakeTracker } from './intake/IntakeTracker';
