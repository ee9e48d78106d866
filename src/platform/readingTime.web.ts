/**
 * The browser recommends no time of its own, so the usual one comes back unchanged.
 */
export const readingTime = async (usual: number): Promise<number> => usual;
