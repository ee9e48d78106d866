import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { Row, Text, useTheme } from '@/ui';
import { AppleLoginButton } from './AppleLoginButton';
import { GoogleLoginButton } from './GoogleLoginButton';

/** Below a form: "or", and the accounts that she may have elsewhere. */
export function OtherWaysIn() {
  const { t } = useI18nContext();
  return (
    <>
      <Row gap="md" style={styles.divider}>
        <Line />
        <Text variant="caption">{t('common.or')}</Text>
        <Line />
      </Row>
      <AppleLoginButton />
      <GoogleLoginButton />
    </>
  );
}

function Line() {
  const { colors } = useTheme().theme;
  return <View style={[styles.line, { backgroundColor: colors.border }]} />;
}

const styles = StyleSheet.create({
  divider: { marginVertical: 4 },
  line: { flex: 1, height: 1 },
});
