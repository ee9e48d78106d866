/*
 * Draws the theme's colour tokens as swatches, grouped under headings. The group table gives each
 * token a role; a swatch looks the token up in the current theme and passes colour and role to
 * evaluate. The verdict that comes back colours the two lines under the square. Nothing is kept in
 * state, so a change of theme regrades the whole grid on the next render.
 */
import { StyleSheet, View } from 'react-native';

import { Row, Stack, Text, useTheme, type ThemeColors } from '@/ui';
import { relativeLuminance } from '@/ui/theme/colors';
import { evaluate, type ColorRole, type Verdict } from './contrast';

type Token = keyof ThemeColors;

/**
 * The role decides what a token is measured against: text and fill against the elevated surface, a
 * surface against the theme's text colour. Partial lets a group name just some tokens, so a new
 * key in ThemeColors stays out of the grid until it is listed here.
 */
const GROUPS: { title: string; tokens: Partial<Record<Token, ColorRole>> }[] = [
  { title: 'Core', tokens: { primary: 'text', primaryLight: 'fill', secondary: 'fill' } },
  { title: 'Surfaces', tokens: { background: 'surface', surface: 'surface', border: 'fill' } },
  { title: 'Text', tokens: { text: 'text', textSecondary: 'text' } },
  { title: 'Status', tokens: { error: 'text', success: 'text', warning: 'text' } },
  {
    title: 'Cycle (fills)',
    tokens: { period: 'fill', fertile: 'fill', ovulation: 'fill', luteal: 'fill', follicular: 'fill' },
  },
  { title: 'Discovery', tokens: { discoveryBg: 'surface', discoveryAccent: 'text' } },
];

/**
 * Fixed values, so a verdict keeps its colour whatever theme is being graded.
 */
const VERDICT_COLORS: Record<Verdict, string> = { pass: '#2E7D32', large: '#F57F17', fail: '#C62828' };

export function ColorGrid() {
  return (
    <Stack gap="lg">
      {GROUPS.map(({ title, tokens }) => (
        <Stack key={title} gap="sm">
          <Text variant="subheading">{title}</Text>
          <Row gap="sm" wrap>
            {(Object.entries(tokens) as [Token, ColorRole][]).map(([token, role]) => (
              <Swatch key={token} token={token} role={role} />
            ))}
          </Row>
        </Stack>
      ))}
    </Stack>
  );
}

function Swatch({ token, role }: { token: Token; role: ColorRole }) {
  const { colors } = useTheme().theme;
  const color = colors[token];
  // The verdict rests on the exact ratio and the rounding below is for display: 4.48 prints as
  // 4.5:1 and still grades as large.
  const { ratio, label, verdict } = evaluate({
    role,
    color,
    ground: colors.surfaceElevated,
    text: colors.text,
  });
  const verdictColor = { color: VERDICT_COLORS[verdict] };

  return (
    <View style={styles.swatch}>
      <View style={[styles.square, { backgroundColor: color }]}>
        <Text style={[styles.hex, { color: relativeLuminance(color) > 0.4 ? '#1B1B1B' : '#F0F0F0' }]}>
          {color.toUpperCase()}
        </Text>
      </View>
      <Text variant="caption" align="center" style={styles.token}>
        {token}
      </Text>
      <Text align="center" style={[styles.ratio, verdictColor]}>{`${ratio.toFixed(1)}:1`}</Text>
      <Text align="center" style={[styles.grade, verdictColor]}>
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  swatch: { width: 80, alignItems: 'center' },
  square: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'rgba(128, 128, 128, 0.2)',
  },
  hex: { fontSize: 9, fontWeight: '600', letterSpacing: 0.5 },
  token: { marginTop: 4, fontSize: 10 },
  ratio: { fontSize: 9, lineHeight: 13, fontWeight: '700' },
  grade: { fontSize: 8, lineHeight: 12, opacity: 0.8 },
});
