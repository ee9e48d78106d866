import { Redirect } from 'expo-router';

/** The app keeps no log of its requests to show, so who comes here by a link lands on Today. */
export const DebugLogsScreen = () => <Redirect href="/(app)/(tabs)/today" />;
