import { useRouter } from 'expo-router';
import { StyleSheet, View } from 'react-native';

import { Button, ScreenContainer, Text } from '@/ui';

/** Stands in for a screen that isn't built yet. */
export function PlaceholderScreen() {
  const router = useRouter();
  return (
    <ScreenContainer>
      <View style={styles.middle}>
        <Text variant="subheading">Coming soon</Text>
        <Text color="textSecondary">This part of Ambrel is still being made.</Text>
        {router.canGoBack() && <Button title="Go back" variant="outline" onPress={() => router.back()} />}
      </View>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
