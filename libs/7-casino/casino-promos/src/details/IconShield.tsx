/*
 * Draws a shield in SVG and adds the tick only when checked is true; it is aria-hidden, so the
 * text beside it has to carry the meaning.
 */
import Svg, { Path } from 'react-native-svg';

/** Whether losses are covered. */
export function IconShield({ checked }: { checked: boolean }) {
  return (
    <Svg width={52} height={60} viewBox="0 0 52 60" aria-hidden>
      <Path d="M26 2 49 10v20c0 14-9 23-23 28C12 53 3 44 3 30V10z" fill="#d2a84c" />
      <Path d="M26 7 44 13.4V30c0 11-6.9 18.5-18 22.8C14.9 48.5 8 41 8 30V13.4z" fill="#16271f" />
      {checked && (
        <Path d="m17 30 6.5 6.5L36 23" stroke="#f3d68a" strokeWidth={4.5} strokeLinecap="round" fill="none" />
      )}
    </Svg>
  );
}
