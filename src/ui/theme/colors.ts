const HEX_COLOR = /^#[\da-f]{6}$/i;

interface Blend {
  base: string;
  overlay: string;
  /** 0 gives the base, 1 the overlay. */
  ratio: number;
}

/** Mixes two colours into an opaque one. What is not a plain hex colour can't be mixed and leaves the base as it is. */
export function blendColors({ base, overlay, ratio }: Blend): string {
  if (!HEX_COLOR.test(base) || !HEX_COLOR.test(overlay)) return base;

  const share = Math.min(Math.max(ratio, 0), 1);
  const over = channels(overlay);
  const mixed = channels(base).map((channel, i) => Math.round(channel * (1 - share) + over[i]! * share));
  return `#${mixed.map(hexDigits).join('')}`.toUpperCase();
}

/** The colour with two digits of alpha behind it. What is not a plain hex colour comes back as it is. */
export function withOpacity(color: string, alpha: number): string {
  if (!HEX_COLOR.test(color)) return color;
  const share = Math.min(Math.max(alpha, 0), 1);
  return color + hexDigits(Math.round(share * 255)).toUpperCase();
}

/** How bright a colour looks, from 0 for black to 1 for white. */
export function relativeLuminance(color: string): number {
  const [red = 0, green = 0, blue = 0] = channels(color).map((channel) => {
    const share = channel / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function channels(color: string): number[] {
  return [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16));
}

const hexDigits = (channel: number): string => channel.toString(16).padStart(2, '0');
