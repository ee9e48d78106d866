import { BackgroundTaskResult, registerTaskAsync } from 'expo-background-task';
import { defineTask } from 'expo-task-manager';

/** What the phone runs under this name, also when it has to start the app for it, without any screen. */
export function defineBackgroundTask(name: string, run: (payload: unknown) => Promise<unknown>): void {
  defineTask(name, ({ data }) => run(data));
}

/** What the phone runs now and then while the app is away. It tells whether all went well. */
export function definePeriodicTask(name: string, run: () => Promise<boolean>): void {
  defineTask(name, async () => ((await run()) ? BackgroundTaskResult.Success : BackgroundTaskResult.Failed));
}

/** From now on, and also after a restart of the phone. Asking twice changes nothing. */
export const registerPeriodicTask = (name: string, minutes: number): Promise<void> =>
  registerTaskAsync(name, { minimumInterval: minutes });
