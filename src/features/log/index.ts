export { useBleedingClassificationPrompt } from './form/useBleedingClassificationPrompt';
export { isBeingWritten } from './form/openDays';
export { LogFormBody } from './LogFormBody';
export { useLogChoices } from './options/useLogChoices';
