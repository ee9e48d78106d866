import { useMemo } from 'react';
import { StyleSheet, View, type TextStyle, type ViewStyle } from 'react-native';

import { openLink } from '@/platform/openLink';
import { Row } from '../components/Stack';
import { Text, TextRun } from '../components/Text';
import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import type { Theme } from '../theme/types';
import { BULLET, parseMarkdown, type Block, type Span } from './parseMarkdown';

/** How each element looks. A screen names what it wants otherwise; its styles are laid over these. */
export interface MarkdownStyles {
  text: TextStyle;
  strong: TextStyle;
  emphasis: TextStyle;
  link: TextStyle;
  code: TextStyle;
  heading1: TextStyle;
  heading2: TextStyle;
  heading3: TextStyle;
  paragraph: ViewStyle;
  item: ViewStyle;
  quote: ViewStyle;
  codeBlock: ViewStyle;
  rule: ViewStyle;
}

interface MarkdownProps {
  children: string;
  styles?: Partial<MarkdownStyles>;
}

export function Markdown({ children, styles }: MarkdownProps) {
  const { theme } = useTheme();
  const blocks = useMemo(() => parseMarkdown(children), [children]);
  const looks = useMemo(() => mergeStyles(styles, standardStyles(theme)), [styles, theme]);
  return (
    <View>
      <Blocks blocks={blocks} looks={looks} />
    </View>
  );
}

function Blocks({ blocks, looks }: { blocks: Block[]; looks: MarkdownStyles }) {
  return blocks.map((block, place) => (
    <BlockView key={place} block={block} looks={looks} end={place === blocks.length - 1 && layout.end} />
  ));
}

interface BlockViewProps {
  block: Block;
  looks: MarkdownStyles;
  /** Takes the room below the last block away. */
  end: ViewStyle | false;
}

function BlockView({ block, looks, end }: BlockViewProps) {
  switch (block.type) {
    case 'heading': {
      const look = [looks.heading1, looks.heading2][block.level - 1] ?? looks.heading3;
      return (
        <Text accessibilityRole="header" style={[looks.text, looks.strong, layout.heading, look, end]}>
          <Spans spans={block.spans} looks={looks} />
        </Text>
      );
    }
    case 'paragraph':
      return (
        <View style={[looks.paragraph, end]}>
          <Text style={looks.text}>
            <Spans spans={block.spans} looks={looks} />
          </Text>
        </View>
      );
    case 'item':
      return (
        <Row gap="sm" align="stretch" style={[{ marginStart: block.depth * 16 }, looks.item, end]}>
          <Text aria-hidden={block.marker === BULLET} style={looks.text}>
            {block.marker}
          </Text>
          <Text style={[looks.text, layout.itemText]}>
            <Spans spans={block.spans} looks={looks} />
          </Text>
        </Row>
      );
    case 'quote':
      return (
        <View style={[looks.quote, end]}>
          <Blocks blocks={block.blocks} looks={looks} />
        </View>
      );
    case 'code':
      return (
        <View style={[looks.codeBlock, end]}>
          <Text style={[looks.text, layout.code]}>{block.text}</Text>
        </View>
      );
    case 'rule':
      return <View style={looks.rule} />;
  }
}

function Spans({ spans, looks }: { spans: Span[]; looks: MarkdownStyles }) {
  return spans.map(({ text, bold, italic, code, link }, place) => (
    <TextRun
      key={place}
      accessibilityRole={link ? 'link' : undefined}
      onPress={link ? () => openLink(link) : undefined}
      style={[bold && looks.strong, italic && looks.emphasis, code && looks.code, link && looks.link]}>
      {text}
    </TextRun>
  ));
}

function standardStyles({ colors, spacing, borderRadius, typography }: Theme): MarkdownStyles {
  const accent = legibleColor(colors.primary, colors);
  const heading = { marginTop: spacing.md, marginBottom: spacing.sm };
  return {
    text: {},
    strong: { fontFamily: typography.fontFamilyBold, fontWeight: '700' },
    emphasis: { fontStyle: 'italic' },
    link: { color: accent, textDecorationLine: 'underline' },
    code: { fontFamily: 'monospace', color: accent, backgroundColor: colors.surface },
    heading1: { fontSize: typography.sizes.xl, ...heading },
    heading2: { fontSize: typography.sizes.lg, ...heading },
    heading3: { marginTop: spacing.sm, marginBottom: spacing.xs },
    paragraph: { marginBottom: spacing.sm },
    item: { marginBottom: spacing.xs },
    quote: {
      backgroundColor: colors.surface,
      borderStartWidth: 4,
      borderStartColor: colors.primary,
      padding: spacing.md,
      marginBottom: spacing.md,
    },
    codeBlock: {
      backgroundColor: colors.surface,
      borderRadius: borderRadius.md,
      padding: spacing.md,
      marginBottom: spacing.md,
    },
    rule: { height: 1, backgroundColor: colors.border, marginVertical: spacing.lg },
  };
}

function mergeStyles(own: Partial<MarkdownStyles> = {}, standard: MarkdownStyles): MarkdownStyles {
  const names = Object.keys(standard) as (keyof MarkdownStyles)[];
  return Object.fromEntries(
    names.map((name) => [name, { ...standard[name], ...own[name] }]),
  ) as unknown as MarkdownStyles;
}

const layout = StyleSheet.create({
  end: { marginBottom: 0 },
  code: { fontFamily: 'monospace' },
  heading: { lineHeight: undefined }, // as its size asks
  itemText: { flex: 1 },
});
