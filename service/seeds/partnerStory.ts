import { findAccountByEmail } from '../accounts/accounts';
import { activate, askForLink } from '../partners/partnerships';
import { virtualPartners } from '../partners/virtualPartners';
import type { Service } from '../service';
import { stableId } from '../stableId';

/** Tom follows two women. One of them has someone else in her diary, too. */
export function seedPartners(service: Service): void {
  const idOf = (email: string) => findAccountByEmail(service, email)!.id;
  const tom = idOf('partner@example.com');
  const linkedAt = new Date(service.now().getTime() - 30 * 86_400_000).toISOString();
  for (const email of ['tracking@example.com', 'pregnant@example.com']) {
    activate(service, tom, { ...askForLink(service, tom, idOf(email)), linkedAt });
  }

  const alex = { id: stableId('Alex'), name: 'Alex' };
  service.store.rows(virtualPartners, idOf('tracking@example.com')).put(alex.id, alex);
}
