export interface Palette {
  /** From light to dark. */
  light: string;
  main: string;
  deep: string;
  night: string;
  accent: string;
}

/** How someone decides and lives gives the colours, by the last two letters of the type. */
const PALETTES: Record<string, Palette> = {
  TJ: { light: '#f6d9cf', main: '#e08a6d', deep: '#a84f3a', night: '#3b1f2b', accent: '#ffd27a' },
  TP: { light: '#cfe8ea', main: '#57a7b0', deep: '#2c6b78', night: '#15303f', accent: '#ffb38a' },
  FJ: { light: '#f3d5e3', main: '#d47aa2', deep: '#94446f', night: '#34193a', accent: '#ffe08c' },
  FP: { light: '#dcd8f5', main: '#9285d6', deep: '#5a4a9e', night: '#221b48', accent: '#a8e6c1' },
};

export const paletteOf = (type: string): Palette => PALETTES[type.slice(2)]!;
