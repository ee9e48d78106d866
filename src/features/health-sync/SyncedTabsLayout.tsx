import { TabsLayout } from '@/shell/tabs/TabsLayout';
import { useHealthSync } from './useHealthSync';

/** The main area of the app. Her health data comes in for as long as she is signed in. */
export function SyncedTabsLayout() {
  return (
    <>
      <HealthSync />
      <TabsLayout />
    </>
  );
}

/** A piece of its own, so that the end of a run doesn't render the tabs again. */
function HealthSync() {
  useHealthSync();
  return null;
}
