import { Hono } from 'hono';
import { bodyLimit } from 'hono/body-limit';
import { cors } from 'hono/cors';
import { createMiddleware } from 'hono/factory';
import { HTTPException } from 'hono/http-exception';

import { accountRoutes } from './accounts/accountRoutes';
import { hasAccounts } from './accounts/accounts';
import { avatarRoutes } from './accounts/avatarRoutes';
import { oauthRoutes } from './accounts/oauthRoutes';
import { passwordRoutes } from './accounts/passwordRoutes';
import { profileRoutes } from './accounts/profileRoutes';
import { signedIn } from './accounts/signedIn';
import { telegramLinkRoutes } from './accounts/telegramLinkRoutes';
import { telegramRoutes } from './accounts/telegramRoutes';
import { appRoutes } from './settings/appRoutes';
import { contraceptionRoutes } from './contraception/contraceptionRoutes';
import { calendarRoutes } from './cycles/calendarRoutes';
import { dailyLogRoutes } from './daily-logs/dailyLogRoutes';
import { quickLogRoutes } from './daily-logs/quickLogRoutes';
import { testPhotoRoutes } from './daily-logs/testPhotoRoutes';
import { articleRoutes } from './articles/articleRoutes';
import { assistantRoutes } from './assistant/assistantRoutes';
import { esotericRoutes } from './esoteric/esotericRoutes';
import { gamificationRoutes } from './gamification/gamificationRoutes';
import { refuse, type Env } from './http';
import { healthSyncRoutes } from './health-sync/healthSyncRoutes';
import { logFieldRoutes } from './log-form/logFieldRoutes';
import { logOptionRoutes } from './log-form/logOptionRoutes';
import { partnerRoutes } from './partners/partnerRoutes';
import { sharedRecordRoutes } from './partners/sharedRecordRoutes';
import { virtualPartnerRoutes } from './partners/virtualPartners';
import { medicationRoutes } from './medications/medicationRoutes';
import { pictureRoutes } from './pictures/pictureRoutes';
import { inboxRoutes } from './inbox/inboxRoutes';
import { onboardingRoutes } from './onboarding/onboardingRoutes';
import { insightRoutes } from './insights/insightRoutes';
import { reportRoutes } from './reports/reportRoutes';
import { postpartumRoutes } from './postpartum/postpartumRoutes';
import { pregnancyRoutes } from './pregnancy/pregnancyRoutes';
import { seedDemoAccounts } from './seeds/demoAccounts';
import { keepStoriesOnTheirDay } from './seeds/storyDays';
import { consentRoutes } from './settings/consentRoutes';
import { labelRoutes } from './labels/labelRoutes';
import { preferenceRoutes } from './settings/preferenceRoutes';
import { storageRoutes } from './storage/storageRoutes';
import { Store } from './store';
import { testControls } from './testControls';
import { TestControlState } from './testState';
import type { Service, ServiceOptions } from './types';

/** One running Ambrel service: its records, its clock and its answers. */
export class LocalService implements Service {
  readonly store: Store;
  readonly test = new TestControlState();
  readonly app: Hono<Env>;

  constructor(readonly options: ServiceOptions = {}) {
    this.store = new Store(options.folder);
    if (hasAccounts(this)) keepStoriesOnTheirDay(this);
    else seedDemoAccounts(this);
    this.store.flush();
    this.app = createApp(this);
  }

  now(): Date {
    return new Date(Date.now() + this.test.clockOffset);
  }

  reset(): void {
    this.store.clear();
    seedDemoAccounts(this);
    this.store.flush();
  }
}

const MAX_FILE_BYTES = 30_000_000;
const MAX_TEXT_BYTES = 2_000_000;

const limitTo = (maxSize: number) =>
  bodyLimit({
    maxSize,
    onError(call) {
      call.header('Connection', 'close'); // what is still to come is not read
      return refuse(413, 'That is too much at once');
    },
  });
const [limitFile, limitText] = [limitTo(MAX_FILE_BYTES), limitTo(MAX_TEXT_BYTES)];

const limitBody = createMiddleware<Env>((call, next) => {
  const isForm = call.req.header('Content-Type')?.startsWith('multipart/form-data');
  return isForm ? limitFile(call, next) : limitText(call, next);
});

function createApp(service: Service): Hono<Env> {
  const app = new Hono<Env>();

  app.use(async (call, next) => {
    call.set('service', service);
    await next();
    service.store.flush();
  });
  // the development build comes from another port, and draws pictures into a collage
  for (const path of ['/api/*', '/pictures/*', '/ambrel-avatars/*']) app.use(path, cors());
  app.use(limitBody);
  if (service.options.hasTestControls) app.route('/', testControls());
  app.route('/', pictureRoutes());

  app.route('/ambrel-avatars', storageRoutes());

  const api = app.basePath('/api/v1');
  api.route('/', accountRoutes());
  api.route('/', labelRoutes());
  api.route('/', passwordRoutes());
  api.route('/', oauthRoutes());
  api.route('/', telegramRoutes());
  api.route('/', telegramLinkRoutes());
  api.use(signedIn);
  api.route('/', profileRoutes());
  api.route('/', avatarRoutes());
  api.route('/', appRoutes());
  api.route('/', preferenceRoutes());
  api.route('/', consentRoutes());
  api.route('/', onboardingRoutes());
  api.route('/', inboxRoutes());
  api.route('/', calendarRoutes());
  api.route('/', testPhotoRoutes());
  api.route('/', dailyLogRoutes());
  api.route('/', logFieldRoutes());
  api.route('/', logOptionRoutes());
  api.route('/', assistantRoutes());
  api.route('/', insightRoutes());
  api.route('/', articleRoutes());
  api.route('/', esotericRoutes());
  api.route('/', reportRoutes());
  api.route('/', virtualPartnerRoutes());
  api.route('/', partnerRoutes());
  api.route('/', sharedRecordRoutes());
  api.route('/', quickLogRoutes());
  api.route('/', contraceptionRoutes());
  api.route('/', medicationRoutes());
  api.route('/', healthSyncRoutes());
  api.route('/', gamificationRoutes());
  api.route('/', pregnancyRoutes());
  api.route('/', postpartumRoutes());
  api.all('*', (call) => call.json({ message: 'There is no such call' }, 404));

  app.onError((error, call) => {
    if (error instanceof HTTPException) return call.json({ message: error.message }, error.status);
    console.error(error);
    return call.json({ message: 'The service failed' }, 500);
  });
  return app;
}
