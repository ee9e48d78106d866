import { Gender, PartnerType, SexualActivityType, UserGoal } from '@ambrel/domain';

import { findAccountByEmail } from '../accounts/accounts';
import { dailyLogs } from '../daily-logs/dailyLogs';
import { activate, askForLink, partnerSides } from '../partners/partnerships';
import { virtualPartners } from '../partners/virtualPartners';
import { stableId } from '../stableId';
import type { Service } from '../types';
import { cycleStory } from './cycleStory';
import type { DemoAccount } from './diary';

const NINA = 'nina@example.com';
const JO = 'jo@example.com';
const KIM = 'kim@example.com';
const FROM_TELEGRAM = 'tg_5550123@example.com';

/** They are there for Vera to know them. */
export const PEOPLE_AROUND: DemoAccount[] = [
  {
    email: NINA,
    about: 'her friend',
    profile: { displayName: 'Nina', gender: Gender.FEMALE, goal: UserGoal.TRACKING },
    story: (diary) => cycleStory(diary, { dayOfCycle: 4, lengths: [30, 31, 29], loggedDays: 20 }),
  },
  { email: FROM_TELEGRAM, about: 'came by Telegram and told no name', profile: { gender: Gender.MALE } },
  { email: JO, about: 'has asked for a link', profile: { displayName: 'Jo', gender: Gender.MALE } },
  { email: KIM, about: 'was asked for one', profile: { displayName: 'Kim', gender: Gender.FEMALE } },
];

/** Tom follows two women. One of them has someone else in her diary, too. Lena and Sara are sisters. */
export function seedPartners(service: Service): void {
  const idOf = (email: string) => findAccountByEmail(service, email)!.id;
  const linkedAt = new Date(service.now().getTime() - 30 * 86_400_000).toISOString();
  const link = (one: string, other: string) =>
    activate(service, idOf(one), { ...askForLink(service, idOf(one), idOf(other)), linkedAt });
  const addPrivately = (owner: string, name: string) =>
    service.store.rows(virtualPartners, idOf(owner)).put(stableId(name), { id: stableId(name), name });

  link('partner@example.com', 'tracking@example.com');
  link('partner@example.com', 'pregnant@example.com');
  link('period@example.com', 'trying@example.com');
  addPrivately('tracking@example.com', 'Alex');

  const vera = 'longtime@example.com';
  link(vera, 'paul@example.com');
  link(vera, FROM_TELEGRAM);
  const friend = link(vera, NINA);
  service.store.rows(partnerSides, idOf(vera)).put(friend.id, { ...friend, nickname: 'Little bear' });
  askForLink(service, idOf(JO), idOf(vera));
  askForLink(service, idOf(vera), idOf(KIM));
  const robin = addPrivately(vera, 'Robin');
  writeAbout(service, idOf(vera), [
    { partnerId: idOf('paul@example.com'), partnerType: PartnerType.LINKED },
    { partnerId: robin.id, partnerType: PartnerType.VIRTUAL },
  ]);
}

/** Each of them stands in her diary, on a day of their own. */
function writeAbout(
  service: Service,
  owner: string,
  partners: { partnerId: string; partnerType: PartnerType }[],
): void {
  const logs = service.store.rows(dailyLogs, owner);
  const latest = logs.list().sort((a, b) => b.date.localeCompare(a.date));
  for (const [index, partner] of partners.entries()) {
    const log = latest[3 + index * 4]!;
    const activity = {
      ...partner,
      hadSex: true,
      activityType: SexualActivityType.PARTNERED,
      protectionType: null,
      orgasm: null,
    };
    logs.put(log.date, { ...log, sexualActivities: [activity] });
  }
}
