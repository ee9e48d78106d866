import type { ReactElement } from 'react';

import { ErrorBoundary } from '@/ui';
import { RestingTab } from './tabs/RestingTab';

interface Guarded {
  route: { key: string; name: string };
  children: ReactElement;
}

// A navigator puts each of its screens into its `screenLayout`, those to come too. So an error takes one screen and not the
// app: the tabs stay, and the way back.

export const guardTab = ({ route, children }: Guarded) => (
  <RestingTab routeKey={route.key}>
    <ErrorBoundary>{children}</ErrorBoundary>
  </RestingTab>
);

export const guardScreen = ({ route, children }: Guarded) => (
  <ErrorBoundary hasWayBack={route.name !== '(tabs)'}>{children}</ErrorBoundary>
);
