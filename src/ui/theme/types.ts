import type { ShapePreference } from '@ambrel/domain';

export type ColorScheme = 'light' | 'dark';

/** A colour is a hash sign and six hex digits, so that a tint is the token with two digits of alpha behind it. */
export interface ThemeColors {
  /** The accent: filled buttons, what is selected, links, spinners. */
  primary: string;
  primaryLight: string;
  secondary: string;
  /** Behind every screen, and the text on a `primary` fill. */
  background: string;
  /** Fields, sheets, dialogs. */
  surface: string;
  /** Cards. */
  surfaceElevated: string;
  text: string;
  textSecondary: string;
  border: string;
  error: string;
  success: string;
  warning: string;
  riskLow: string;
  riskMedium: string;
  riskHigh: string;
  period: string;
  fertile: string;
  ovulation: string;
  luteal: string;
  follicular: string;
  discoveryBg: string;
  discoveryAccent: string;
  /** Dims what lies behind a sheet. The one token that is not a hex colour. */
  scrim: string;
}

interface Steps {
  xs: number;
  sm: number;
  md: number;
  lg: number;
  xl: number;
  xxl: number;
}

export interface Radii {
  sm: number;
  md: number;
  lg: number;
  full: number;
}

interface Look {
  name: string;
  typography: { fontFamily: string | undefined; fontFamilyBold: string | undefined; sizes: Steps };
  spacing: Steps;
  borderRadius: Radii;
  personality: {
    illustration: 'minimal' | 'organic';
    animation: 'subtle' | 'moderate' | 'expressive';
  };
}

/** A theme as it is registered, with the colours of both schemes. */
export interface ThemeDefinition extends Look {
  light: ThemeColors;
  dark: ThemeColors;
}

/** What every component renders with: one scheme, one shape. */
export interface Theme extends Look {
  colors: ThemeColors;
}

export interface ThemeResolution {
  definition: ThemeDefinition;
  colorScheme: ColorScheme;
  shape?: ShapePreference;
}
