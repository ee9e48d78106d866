import { createContext, useContext, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import { MaintenanceBanner } from './MaintenanceBanner';
import { UpdateSnackbar } from './UpdateSnackbar';
import { useAppGate, type AppGateState } from './useAppGate';

const AppGateContext = createContext<AppGateState>({
  updateStatus: null,
  storeUrl: null,
  isRequired: false,
  isRecommended: false,
  maintenanceMode: false,
  recommendedDismissed: false,
  dismissRecommended: () => {},
});

export const useAppGateContext = () => useContext(AppGateContext);

/**
 * Frames the signed-in area with what the service has to say about this build. The bars take their room from the
 * screens instead of covering them, so that every tab stays in reach.
 */
export function AppGateProvider({ children }: { children: ReactNode }) {
  const gate = useAppGate();
  return (
    <AppGateContext value={gate}>
      <View style={styles.fill}>
        {gate.maintenanceMode && <MaintenanceBanner />}
        <ScreensBesideBars top={gate.maintenanceMode} bottom={gate.isRequired}>
          {children}
        </ScreensBesideBars>
        {gate.isRequired && <UpdateSnackbar />}
      </View>
    </AppGateContext>
  );
}

/** A bar keeps clear of the phone's own edge. The screens beside it have no edge there to keep clear of. */
function ScreensBesideBars({
  top,
  bottom,
  children,
}: {
  top: boolean;
  bottom: boolean;
  children: ReactNode;
}) {
  const insets = useSafeAreaInsets();
  return (
    <SafeAreaInsetsContext
      value={{ ...insets, top: top ? 0 : insets.top, bottom: bottom ? 0 : insets.bottom }}>
      <View style={styles.fill}>{children}</View>
    </SafeAreaInsetsContext>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
