import { apiClient, type ConsentStatus } from '@ambrel/api-client';
import { router, type Href } from 'expo-router';

const TODAY = '/(app)/(tabs)/today';
const CALENDAR = '/(app)/(tabs)/calendar';
const ACTIVITY = '/(app)/(tabs)/activity';
const PROFILE = '/(app)/(tabs)/profile';
const ASSISTANT = '/(app)/smart-log';

/** The links that notifications carry, and others may. Each stands for one screen and matches as a whole. */
const DEEP_LINKS: ReadonlyMap<string, Href> = new Map<string, Href>([
  ['ambrel://today', TODAY],
  ['ambrel://pregnancy', TODAY],
  ['ambrel://calendar', CALENDAR],
  ['ambrel://cycle', CALENDAR],
  ['ambrel://ai', ASSISTANT],
  ['ambrel://log', '/(app)/log'],
  ['ambrel://daily-log', '/(app)/log'],
  ['ambrel://partner', '/(app)/partner-management'],
  ['ambrel://achievements', ACTIVITY],
  ['ambrel://quests', ACTIVITY],
  ['ambrel://profile', PROFILE],
  ['ambrel://notifications', '/(app)/notifications'],
  ['ambrel://kick-counter', '/(app)/kick-counter'],
  ['ambrel://contraction-timer', '/(app)/contraction-timer'],
]);

export const isDeepLink = (link: string): boolean => DEEP_LINKS.has(link);

/** Opens the screen that a link stands for. False when it stands for none. */
export async function navigateToDeepLink(link: string): Promise<boolean> {
  const route = DEEP_LINKS.get(link);
  if (!route) return false;
  router.push(route === ASSISTANT && !(await aiAvailable()) ? PROFILE : route);
  return true;
}

/** Whether she lets the assistant read her diary, as the service knows it now. A failure is a no. */
export async function aiAvailable(): Promise<boolean> {
  try {
    const { data } = await apiClient.get<ConsentStatus>('/gdpr/ai-consent/status');
    return data.hasConsent === true;
  } catch {
    return false;
  }
}
