export { useBleedingClassificationPrompt } from './form/useBleedingClassificationPrompt';
export { LogFormBody } from './LogFormBody';
