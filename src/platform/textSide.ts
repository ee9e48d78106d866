/** None: the phone aligns every text by the layout, whatever language it is in. */
export const SIDE_OF_RTL_TEXT = undefined;
