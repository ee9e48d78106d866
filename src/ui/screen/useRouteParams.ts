// eslint-disable-next-line no-restricted-imports -- everyone else has them from here
import { useLocalSearchParams } from 'expo-router';

/** What the screen's address says. A link from outside may name the same thing twice: the first one counts. */
export function useRouteParams<Name extends string>(): Partial<Record<Name, string>> {
  const named = Object.entries(useLocalSearchParams<Record<string, string | string[]>>());
  return Object.fromEntries(named.map(([name, value]) => [name, [value].flat()[0]])) as Record<Name, string>;
}
