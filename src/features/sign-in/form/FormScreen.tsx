import type { ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { columnOf, ScreenContainer, Stack, Text, useIsTablet, useTheme } from '@/ui';
import { Blossom } from './Blossom';

export interface FormScreenProps {
  title: string;
  subtitle: string;
  children: ReactNode;
  /** Where else she may want to go. They stand below the form. */
  links?: ReactNode;
}

/** The frame of every screen before the app itself: our blossom, what the screen is for, and a form in the middle. */
export function FormScreen({ title, subtitle, children, links }: FormScreenProps) {
  const { spacing } = useTheme().theme;
  const { bottom } = useSafeAreaInsets();
  const isTablet = useIsTablet();

  return (
    <ScreenContainer style={{ paddingHorizontal: spacing.xl, paddingBottom: bottom + spacing.xl }}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={Keyboard.dismiss}
        style={[
          styles.column,
          isTablet && columnOf('form'),
          { gap: spacing.md, paddingVertical: spacing.lg },
        ]}>
        <Stack gap="sm" style={[styles.heading, { marginBottom: spacing.md }]}>
          <Blossom size={64} />
          <Text variant="heading" accessibilityRole="header" align="center">
            {title}
          </Text>
          <Text color="textSecondary" align="center">
            {subtitle}
          </Text>
        </Stack>
        {children}
        {links && (
          <Stack gap={20} style={styles.links}>
            {links}
          </Stack>
        )}
      </Pressable>
    </ScreenContainer>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'center' },
  heading: { alignItems: 'center' },
  links: { marginTop: 12 },
});
