/*
 * Tells the router's types which addresses exist and which of them need parameters. `Address`
 * turns each path of the list into the forms a link may take, and the interface at the end merges
 * the result into expo-router's own namespace. The import has to stay: it makes this a module, so
 * that `declare module` adds to the library's types instead of replacing them.
 */
import 'expo-router';

// The files of src/app. When one comes, goes or is renamed, `node tools/routes.mjs` writes this list.
type Route =
  | '/'
  | '/(app)/(tabs)/activity'
  | '/(app)/(tabs)/articles'
  | '/(app)/(tabs)/calendar'
  | '/(app)/(tabs)/log-tab'
  | '/(app)/(tabs)/profile'
  | '/(app)/(tabs)/today'
  | '/(app)/(tabs)/trends'
  | '/(app)/add-medication'
  | '/(app)/article/[slug]'
  | '/(app)/bump-photos'
  | '/(app)/consent-history'
  | '/(app)/contraception'
  | '/(app)/contraception/[id]'
  | '/(app)/contraception/edit'
  | '/(app)/contraction-timer'
  | '/(app)/debug-logs'
  | '/(app)/dev-palette'
  | '/(app)/edit-name'
  | '/(app)/health-sync-settings'
  | '/(app)/kick-counter'
  | '/(app)/leaderboard'
  | '/(app)/log'
  | '/(app)/log-field-settings'
  | '/(app)/mbti-test'
  | '/(app)/medical-sources'
  | '/(app)/medication/[id]'
  | '/(app)/medications/archive'
  | '/(app)/mood-check'
  | '/(app)/mood-check-history'
  | '/(app)/notification-settings'
  | '/(app)/notifications'
  | '/(app)/partner-detail'
  | '/(app)/partner-management'
  | '/(app)/partner-sharing'
  | '/(app)/pregnancy-checklist'
  | '/(app)/smart-log'
  | '/(app)/weight-corridor'
  | '/(auth)/forgot-password'
  | '/(auth)/login'
  | '/(auth)/register'
  | '/(auth)/telegram-complete'
  | '/(auth)/verify-email'
  | '/(onboarding)/birth-date'
  | '/(onboarding)/complete'
  | '/(onboarding)/contraception'
  | '/(onboarding)/cycle-history'
  | '/(onboarding)/gender'
  | '/(onboarding)/goal'
  | '/(onboarding)/health-permission'
  | '/(onboarding)/language'
  | '/(onboarding)/medical'
  | '/(onboarding)/mode'
  | '/(onboarding)/notifications'
  | '/(onboarding)/push-permission'
  | '/auth/telegram'
  | '/invite/[code]';

type Values = Record<string, string | number | undefined | null | (string | number)[]>;
/**
 * "/(app)/article/[slug]" gives "slug", and a path without brackets gives `never`. Of several
 * parameters only the first would be found.
 */
type ParamOf<R> = R extends `${string}[${infer Name}]${string}` ? Name : never;
/**
 * A path without a parameter may stand alone or in an object. One with a parameter needs the
 * object, and there `id` or its like can be neither left out nor null.
 */
type Address<R> = [ParamOf<R>] extends [never]
  ? R | { pathname: R; params?: Values }
  : { pathname: R; params: Record<ParamOf<R>, string | number> & Values };

declare module 'expo-router' {
  export namespace ExpoRouter {
    interface __routes {
      /**
       * Goes through the routes one by one and then joins the results. `Address<Route>` on the
       * whole union would ask every route for `slug`, `id` and `code` together.
       */
      href: { [R in Route]: Address<R> }[Route];
      hrefInputParams: { pathname: Route; params?: Values };
    }
  }
}
