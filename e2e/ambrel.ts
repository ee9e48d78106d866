import { spawn } from 'node:child_process';

import { test as base, type Page } from '@playwright/test';

import type { Fault, Mail } from '../service/testState';

const DEMO_PASSWORD = 'ambrel-demo';

const timeZone = 'America/Los_Angeles';

/** Noon on her calendar, so many days from today. It is noon on that day also when the clocks change in between. */
export function noonIn(days: number): Date {
  const noon = new Date(`${dayOf(new Date())}T20:00:00Z`);
  noon.setUTCDate(noon.getUTCDate() + days);
  return noon;
}

/** Her day at a moment, as the service writes it. */
export const dayOf = (moment: Date) => moment.toLocaleDateString('en-CA', { timeZone });

/** The local service as a journey sees it: it can be told to fail, and asked what it was asked. */
export class TestService {
  constructor(readonly address: string) {}

  reset = () => this.tell('reset', {});
  fail = (fault: Fault) => this.tell('faults', fault);
  setState = (state: object) => this.tell('state', state);
  endSessions = (email: string, how: { expire?: true; revoke?: true }) =>
    this.tell('sessions', { email, ...how });
  setNow = (iso: string) => this.tell('now', { iso });

  async requests(): Promise<{ method: string; path: string; body: unknown; status: number }[]> {
    return (await fetch(`${this.address}/__test/requests`)).json();
  }

  forgetRequests = () => fetch(`${this.address}/__test/requests`, { method: 'DELETE' });

  /** The code of the last mail to an address. */
  async mailedCode(to: string): Promise<string> {
    const mails: Mail[] = await (await fetch(`${this.address}/__test/mails`)).json();
    return mails.findLast((mail) => mail.to === to)?.text.match(/\d{6}/)?.[0] ?? '';
  }

  /** What Google would hand over for one of its accounts. */
  identityToken = async (claims: object): Promise<string> =>
    (await (await this.tell('identities', claims)).json()).idToken;

  /** She follows the link to our Telegram bot and presses "Start" there. */
  pressStartInTelegram = (email: string, username?: string) =>
    this.tell('telegram-start', { email, username });

  /** The code by which others link with an account. */
  async inviteCode(email: string): Promise<string> {
    const answer = await this.post('/api/v1/partners/invite', {}, await this.accessToken(email));
    return (await answer.json()).code;
  }

  /** She chooses it on another device. */
  async chooseLanguage(email: string, locale: string): Promise<void> {
    await this.post('/api/v1/preferences', { locale }, await this.accessToken(email), 'PATCH');
  }

  /** She has logged a little on each of these days. */
  async logDays(email: string, days: string[]): Promise<void> {
    const token = await this.accessToken(email);
    for (const day of days) await this.post(`/api/v1/daily-logs/${day}`, { stressLevel: 2 }, token, 'PUT');
  }

  /** Each of her partners ends the link, as seen from her side. */
  async endPartnerships(email: string): Promise<void> {
    const token = await this.accessToken(email);
    const answer = await fetch(`${this.address}/api/v1/partners`, {
      headers: { Authorization: `Bearer ${token}` },
    });
    const { partners }: { partners: { id: string }[] } = await answer.json();
    for (const { id } of partners) await this.post(`/api/v1/partners/${id}`, {}, token, 'DELETE');
  }

  private async accessToken(email: string): Promise<string> {
    const answer = await this.post('/api/v1/auth/login', { email, password: DEMO_PASSWORD });
    return (await answer.json()).tokens.accessToken;
  }

  private tell = (control: string, body: object) => this.post(`/__test/${control}`, body);

  private async post(path: string, body: object, accessToken = '', method = 'POST'): Promise<Response> {
    const answer = await fetch(this.address + path, {
      method,
      headers: { 'Content-Type': 'application/json', Authorization: `Bearer ${accessToken}` },
      body: JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(await answer.text());
    return answer;
  }
}

/** The app in the browser, used by its labels as a person would. */
export class Ambrel {
  constructor(
    readonly page: Page,
    readonly service: TestService,
  ) {}

  open = (path = '/') => this.page.goto(this.service.address + path);

  async fillLogin(email: string, password = DEMO_PASSWORD): Promise<void> {
    const field = (label: string) => this.page.getByLabel(label).filter({ visible: true });
    await field('Email').fill(email);
    await field('Password').fill(password);
    await this.page.getByRole('button', { name: 'Log in' }).click();
  }

  async signIn(email: string): Promise<void> {
    await this.open();
    await this.fillLogin(email);
    await this.page.waitForURL('**/today');
  }

  /** Lets no such call reach the service before the journey calls what this returns, however slow the machine is. */
  async hold(path: string): Promise<() => void> {
    let letGo = () => {};
    const until = new Promise<void>((resolve) => (letGo = resolve));
    await this.page.route(`**/api/v1${path}`, async (route) => {
      await until;
      await route.continue();
    });
    return letGo;
  }

  /** She looks at another app for a moment and comes back. */
  async leaveAndReturn(): Promise<void> {
    for (const state of ['hidden', 'visible']) {
      await this.page.evaluate((visibilityState) => {
        Object.defineProperty(document, 'visibilityState', { value: visibilityState, configurable: true });
        document.dispatchEvent(new Event('visibilitychange'));
      }, state);
    }
  }
}

/** Each worker has a service of its own, and each journey finds it as new, so that none disturbs another. */
export const test = base.extend<{ ambrel: Ambrel; service: TestService }, { workerService: TestService }>({
  workerService: [
    // eslint-disable-next-line no-empty-pattern
    async ({}, provide) => {
      const flags = ['--port', '0', '--memory', '--test-controls'];
      const child = spawn('node_modules/.bin/tsx', ['service/main.ts', ...flags], {
        env: { ...process.env, TZ: timeZone, TELEGRAM_BOT_SECRET: 'shared with the bot' },
      });
      const address = await new Promise<string>((resolve, reject) => {
        child.stdout.on('data', (data) => resolve(/listening on (\S+)/.exec(String(data))?.[1] ?? ''));
        child.stderr.on('data', (data) => console.error(String(data)));
        child.on('exit', () => reject(new Error('The service did not start')));
      });
      await provide(new TestService(address));
      child.kill();
    },
    { scope: 'worker' },
  ],
  service: async ({ workerService }, provide) => {
    await workerService.reset();
    await provide(workerService);
  },
  ambrel: async ({ page, service }, provide) => {
    await provide(new Ambrel(page, service));
    await page.unrouteAll({ behavior: 'ignoreErrors' }); // a call that is still on its way fails no journey
  },
});

export { expect } from '@playwright/test';
