import { StyleSheet } from 'react-native';

import { Row, Text, TextLink } from '@/ui';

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
    <Row justify="center" wrap style={styles.row}>
      <Text color="textSecondary">{question}</Text>
      <TextLink title={title} onPress={onPress} />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { columnGap: 4 },
});
