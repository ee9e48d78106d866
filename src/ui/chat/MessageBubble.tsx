import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../components/Text';
import { Markdown, type MarkdownStyles } from '../markdown/Markdown';
import { useTheme } from '../theme/ThemeProvider';
import type { ThemeColors } from '../theme/types';

const looks = {
  tinted: {
    maxWidth: '80%',
    padding: 'sm',
    gap: 'xs',
    own: ({ primary }: ThemeColors) => ({ backgroundColor: `${primary}20`, borderColor: `${primary}30` }),
    ownText: 'text',
  },
  solid: {
    maxWidth: '85%',
    padding: 'md',
    gap: 'sm',
    own: ({ primary, border }: ThemeColors) => ({ backgroundColor: primary, borderColor: border }),
    ownText: 'background',
  },
} as const;

interface MessageBubbleProps {
  /** Hers stand at the end side as plain text, all others at the start side as Markdown. */
  role: string;
  content: string;
  /** How her own messages stand out. */
  variant?: keyof typeof looks;
  /** What a screen reader says in place of the content, for example with the speaker's name. */
  accessibilityLabel?: string;
  /** Above the text, for example pictures. */
  header?: ReactNode;
  /** Below the text, for example a button that reads it out. */
  footer?: ReactNode;
}

/** One message of a chat. It is rendered again only when something about it changes. */
export const MessageBubble = memo(function MessageBubble({
  role,
  content,
  variant = 'tinted',
  accessibilityLabel,
  header,
  footer,
}: MessageBubbleProps) {
  const { colors, spacing, borderRadius } = useTheme().theme;
  const look = looks[variant];
  const isOwn = role === 'user';
  return (
    <View
      style={[
        styles.bubble,
        isOwn ? styles.own : styles.other,
        isOwn ? look.own(colors) : { backgroundColor: colors.surface, borderColor: colors.border },
        {
          maxWidth: look.maxWidth,
          padding: spacing[look.padding],
          marginBottom: spacing[look.gap],
          borderRadius: borderRadius.md,
        },
      ]}>
      {header}
      {/* The text alone is one element: what stands around it can be pressed. */}
      <View accessible={!!accessibilityLabel} accessibilityLabel={accessibilityLabel}>
        {isOwn ? (
          <Text color={look.ownText} style={styles.text}>
            {content}
          </Text>
        ) : (
          <Markdown styles={markdown}>{content}</Markdown>
        )}
      </View>
      {footer}
    </View>
  );
});

const markdown: Partial<MarkdownStyles> = {
  text: { fontSize: 14, lineHeight: 20 },
  heading1: { fontSize: 18, lineHeight: 24, marginTop: 0, marginBottom: 6 },
  heading2: { fontSize: 16, lineHeight: 22, marginTop: 0, marginBottom: 4 },
  paragraph: { marginBottom: 4 },
  item: { marginVertical: 2 },
  rule: { marginVertical: 8 },
};

const styles = StyleSheet.create({
  bubble: { borderWidth: 1 },
  own: { alignSelf: 'flex-end' },
  other: { alignSelf: 'flex-start' },
  text: { fontSize: 14, lineHeight: 20 },
});
