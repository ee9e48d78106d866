import type { Mail } from './testState';
import type { Service } from './types';

/** No mail leaves this service: what it would send can be read in its output. A test asks for it instead. */
export function sendMail({ options, test }: Service, mail: Mail): void {
  if (options.hasTestControls) test.mails.push(mail);
  else console.log(`\n  Mail to ${mail.to}: ${mail.text}\n`);
}
