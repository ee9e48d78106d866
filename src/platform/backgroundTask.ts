import { defineTask } from 'expo-task-manager';

/** What the phone runs under this name, also when it has to start the app for it, without any screen. */
export function defineBackgroundTask(name: string, run: (payload: unknown) => Promise<unknown>): void {
  defineTask(name, ({ data }) => run(data));
}
