/** A browser runs nothing of ours once the page is closed. */
export function defineBackgroundTask(_name: string, _run: (payload: unknown) => Promise<unknown>): void {}

export function definePeriodicTask(_name: string, _run: () => Promise<boolean>): void {}

export async function registerPeriodicTask(_name: string, _minutes: number): Promise<void> {}
