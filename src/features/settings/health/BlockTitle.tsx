import { Text, useTheme } from '@/ui';

export function BlockTitle({ title }: { title: string }) {
  const { spacing } = useTheme().theme;
  return (
    <Text
      variant="subheading"
      accessibilityRole="header"
      style={{ paddingHorizontal: spacing.lg, paddingTop: spacing.md }}>
      {title}
    </Text>
  );
}
