/** A browser runs nothing of ours once the page is closed. */
export function defineBackgroundTask(_name: string, _run: (payload: unknown) => Promise<unknown>): void {}
