export { shownSections } from './settings/sections';
export { NOTIFICATION_TYPE_LABEL_KEYS } from './typeLabels';
