import Svg, { Path } from 'react-native-svg';

const RING = { fill: 'none', strokeWidth: 9.5 };

/** Google's G: a ring in four colours, and the bar that opens it. */
export function GoogleIcon({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 48 48">
      <Path {...RING} stroke="#EA4335" d="M36.9 9.7A19.25 19.25 0 0 0 6.8 15.35" />
      <Path {...RING} stroke="#FBBC05" d="M6.8 15.35A19.25 19.25 0 0 0 6.8 32.65" />
      <Path {...RING} stroke="#34A853" d="M6.8 32.65A19.25 19.25 0 0 0 36.65 38.5" />
      <Path {...RING} stroke="#4285F4" d="M36.65 38.5A19.25 19.25 0 0 0 43.25 24" />
      <Path fill="#4285F4" d="M24 20H47.6V29H24Z" />
    </Svg>
  );
}
