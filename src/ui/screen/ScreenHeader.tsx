import { useNavigation, useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useI18nContext } from '@/i18n';
import type { IconName } from '../components/Icon';
import { IconButton } from '../components/IconButton';
import { Row } from '../components/Stack';
import { Text } from '../components/Text';

interface ScreenHeaderProps {
  title: string;
  /** Stands at the end: an `IconButton`, or a small `Button`. */
  action?: ReactNode;
  /** How much room an action of words needs. The start gets as much, so that the title stays in the middle. */
  actionWidth?: number;
  /** For a screen that has something to ask before it is left. */
  onBack?: () => void;
  /** A cross, where leaving drops what she has typed. A chevron without one. */
  backIcon?: IconName;
  backLabel?: string;
}

/** The top of every screen that was opened over the tabs. Goes to the `header` of its `ScreenContainer`. */
export function ScreenHeader({ title, action, actionWidth, onBack, backIcon, backLabel }: ScreenHeaderProps) {
  const { t, isRTL } = useI18nContext();
  const goBack = useGoBack();
  return (
    <Row style={styles.bar}>
      <View style={[styles.end, { width: actionWidth }]}>
        <IconButton
          icon={backIcon ?? (isRTL ? 'chevron-forward' : 'chevron-back')}
          accessibilityLabel={backLabel ?? t('common.back')}
          onPress={onBack ?? goBack}
        />
      </View>
      <Text
        variant="subheading"
        accessibilityRole="header"
        numberOfLines={2}
        align="center"
        style={styles.title}>
        {title}
      </Text>
      <View style={[styles.end, styles.action, { width: actionWidth }]}>{action}</View>
    </Row>
  );
}

/**
 * Back to where she came from, or to the Today tab when a link has opened the screen. Nothing happens once she has left
 * it herself: a save that ends later would close the screen below.
 */
export function useGoBack(): () => void {
  const router = useRouter();
  const navigation = useNavigation();
  return () => {
    if (!navigation.isFocused()) return;
    if (router.canGoBack()) router.back();
    else router.replace('/(app)/(tabs)/today');
  };
}

const styles = StyleSheet.create({
  bar: { minHeight: 52, paddingHorizontal: 4 },
  // both ends are as wide as a button, so that the title stays in the middle
  end: { minWidth: 44, alignItems: 'flex-start' },
  action: { alignItems: 'flex-end' },
  title: { flex: 1, paddingHorizontal: 8 },
});
