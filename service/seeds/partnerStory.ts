import { findAccountByEmail } from '../accounts/accounts';
import { activate, askForLink } from '../partners/partnerships';
import { virtualPartners } from '../partners/virtualPartners';
import type { Service } from '../service';
import { stableId } from '../stableId';

/** Tom follows two women. One of them has someone else in her diary, too. Lena and Sara are sisters. */
export function seedPartners(service: Service): void {
  const idOf = (email: string) => findAccountByEmail(service, email)!.id;
  const linkedAt = new Date(service.now().getTime() - 30 * 86_400_000).toISOString();
  const link = (one: string, other: string) =>
    activate(service, idOf(one), { ...askForLink(service, idOf(one), idOf(other)), linkedAt });

  link('partner@example.com', 'tracking@example.com');
  link('partner@example.com', 'pregnant@example.com');
  link('period@example.com', 'trying@example.com');

  const alex = { id: stableId('Alex'), name: 'Alex' };
  service.store.rows(virtualPartners, idOf('tracking@example.com')).put(alex.id, alex);
}
