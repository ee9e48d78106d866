import { LogFieldName } from '@ambrel/domain';
import type { ComponentType } from 'react';

import { BleedingSection } from './BleedingSection';

/** What the form draws for an open field. A section takes no props: it reads and changes the day through the form. */
export const LOG_SECTIONS: Partial<Record<LogFieldName, ComponentType>> = {
  [LogFieldName.BLEEDING]: BleedingSection,
};
