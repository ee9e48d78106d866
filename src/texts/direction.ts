// For places that a mirrored native layout does not reach by itself. Rows mirror on their own: new screens speak of
// start and end and need only the chevrons.

export const rtlFlexRow = (isRTL: boolean) => (isRTL ? 'row-reverse' : 'row');
export const rtlTextAlign = (isRTL: boolean) => (isRTL ? 'left' : 'right');
export const rtlChevronForward = (isRTL: boolean) => (isRTL ? 'chevron-back' : 'chevron-forward');
export const rtlChevronBack = (isRTL: boolean) => (isRTL ? 'chevron-forward' : 'chevron-back');
