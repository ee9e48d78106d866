import { StyleSheet, View } from 'react-native';

import { Text, TextLink } from '@/ui';

/** A question with the way to those who answer it with yes: "Don't have an account? Sign up". */
export function ElsewhereLink({
  question,
  title,
  onPress,
}: {
  question: string;
  title: string;
  onPress: () => void;
}) {
  return (
    <View style={styles.row}>
      <Text color="textSecondary">{question}</Text>
      <TextLink title={title} onPress={onPress} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 4 },
});
