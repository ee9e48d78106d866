/*
 * Draws text in one of several variants, each a function that works out its style from the current
 * theme. The styles form an array in which later entries win: base colour, right-to-left
 * alignment, variant, spacing of joined scripts, chosen colour, chosen alignment, and the caller's
 * `style` at the end. Colours chosen by name go through `inkOf`, which makes them legible unless
 * they belong to a surface.
 */
import { Text as NativeText, type TextProps as NativeTextProps, type TextStyle } from 'react-native';

import { useI18nContext } from '@/i18n';
import { SIDE_OF_RTL_TEXT } from '@/platform/textSide';
import { legibleColor } from '../theme/colors';
import { useTheme } from '../theme/ThemeProvider';
import type { Theme, ThemeColors } from '../theme/types';

/**
 * `caption` calls `inkOf`, a constant declared further down. That works because these functions
 * run while rendering, when the module has been loaded.
 */
const variants = {
  body: (theme) => regular(theme, 'md', 1.5),
  caption: (theme) => ({ ...regular(theme, 'sm', 1.45), color: inkOf('textSecondary', theme) }),
  heading: (theme) => bold(theme, 'xxl', 1.2),
  subheading: (theme) => bold(theme, 'lg', 1.35),
  label: (theme) => ({ ...bold(theme, 'xs'), textTransform: 'uppercase', letterSpacing: 1 }),
} satisfies Record<string, (theme: Theme) => TextStyle>;

/** Their letters hang together, and come apart when they are spaced. */
const JOINED_SCRIPTS = ['ar', 'hi'];
/**
 * Stands after the variant in the style array, so that it undoes the spacing of 1 that `label`
 * sets.
 */
const joined: TextStyle = { letterSpacing: 0 };

const rightToLeft: TextStyle = { textAlign: SIDE_OF_RTL_TEXT };

/** A stretch inside a `Text`, which inherits its size and colour. */
export const TextRun = NativeText;

interface TextProps extends NativeTextProps {
  variant?: keyof typeof variants;
  color?: keyof ThemeColors;
  align?: TextStyle['textAlign'];
}

/** A Hebrew or Arabic text that begins with a foreign word would be laid out from the left. */
const FOREIGN_START = /^[^\p{L}]*\p{Script=Latin}.*[\p{Script=Hebrew}\p{Script=Arabic}]/su;
const RIGHT_TO_LEFT_MARK = '\u200F';

export function Text({ variant = 'body', color, align, style, children, ...rest }: TextProps) {
  const { theme } = useTheme();
  const { locale, isRTL } = useI18nContext();
  // Only a plain string can be tested and prefixed; nested elements pass through as they are.
  // "iOS" before a Hebrew word gets the mark, Latin letters alone don't.
  const isTurned = isRTL && typeof children === 'string' && FOREIGN_START.test(children);
  return (
    <NativeText
      android_hyphenationFrequency={variant === 'heading' ? 'normal' : undefined}
      {...rest}
      style={[
        { color: theme.colors.text, includeFontPadding: false },
        isRTL && rightToLeft,
        variants[variant](theme),
        JOINED_SCRIPTS.includes(locale) && joined,
        color && { color: inkOf(color, theme) },
        align && { textAlign: align },
        style,
      ]}>
      {isTurned ? RIGHT_TO_LEFT_MARK + children : children}
    </NativeText>
  );
}

/** The colours of surfaces are text on a solid fill, and stay as they are. */
const SURFACES: (keyof ThemeColors)[] = ['background', 'surface', 'surfaceElevated'];

const inkOf = (token: keyof ThemeColors, { colors }: Theme): string =>
  SURFACES.includes(token) ? colors[token] : legibleColor(colors[token], colors);

type Size = keyof Theme['typography']['sizes'];

function regular({ typography }: Theme, size: Size, lineHeight: number): TextStyle {
  const fontSize = typography.sizes[size];
  return { fontSize, fontFamily: typography.fontFamily, lineHeight: Math.round(fontSize * lineHeight) };
}

/**
 * Without `lineHeight`, as for `label`, the key is left out altogether. With it, a size of 20 at
 * 1.35 gives 27.
 */
function bold({ typography }: Theme, size: Size, lineHeight?: number): TextStyle {
  const fontSize = typography.sizes[size];
  return {
    fontSize,
    fontFamily: typography.fontFamilyBold,
    fontWeight: '700',
    ...(lineHeight && { lineHeight: Math.round(fontSize * lineHeight) }),
  };
}
