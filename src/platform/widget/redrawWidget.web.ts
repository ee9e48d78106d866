/**
 * Settles at once without drawing, so that callers needn't ask where they run.
 */
export async function redrawWidget(): Promise<void> {}
