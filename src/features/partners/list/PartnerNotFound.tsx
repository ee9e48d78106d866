/*
 * Fills the screen with a notice that the partner wasn't found, and offers a button that goes
 * back, for when there is nobody to show.
 */
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import { EmptyState, useGoBack } from '@/ui';

export function PartnerNotFound() {
  const { t } = useI18nContext();
  const goBack = useGoBack();
  return (
    <View style={styles.screen}>
      <EmptyState
        icon="person-outline"
        title={t('partner.notFound')}
        actionLabel={t('partner.goBack')}
        onAction={goBack}
      />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, justifyContent: 'center' } });
