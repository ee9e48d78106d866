export { useBleedingClassificationPrompt } from './form/useBleedingClassificationPrompt';
export { LogFormBody } from './LogFormBody';
export { useLogChoices } from './options/useLogChoices';
export { useChosenDay } from './useChosenDay';
