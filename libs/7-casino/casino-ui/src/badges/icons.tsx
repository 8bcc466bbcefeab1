/*
 * Draws small badge icons as SVG. The two info icons build their markup as a string around an id
 * of their own, while the dollar and the clock are made of react-native-svg elements and take a
 * colour instead of a size.
 */
import { useThemeVar } from '@varantis/ui/theme';
import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Path, SvgXml } from 'react-native-svg';

interface InfoIconProps {
  size?: number;
}

/** Two of them may stand on one page, and a gradient is found by its id. */
const useGradientId = (name: string) => `${name}_${useId().replace(/[^\w]/g, '')}`;

export function VogGradientInfoIcon({ size = 24 }: InfoIconProps) {
  // React's id may hold colons, as in ":r1:"; without them it is "vog_info_grad_r1". The markup
  // needs it twice, at the gradient and in url(#…), or the ring finds no stroke.
  const id = useGradientId('vog_info_grad');
  // The box is 16 by 17 units in a square, so the height sets the scale: at 24 a unit is about
  // 1.41, and the ring is about 22.6 wide.
  const xml = `<svg viewBox="0 0 16 17" fill="none"><defs><linearGradient id="${id}" x1="8" y1=".434082" x2="8" y2="16.4341" gradientUnits="userSpaceOnUse"><stop stop-color="#3D488C"/><stop offset="1" stop-color="#56107F"/></linearGradient></defs><circle cx="8" cy="8.43408" r="7.5" stroke="url(#${id})"/><path d="M7.2 7.3h1.6v5H7.2zM8 4.4a.95.95 0 1 1 0 1.9.95.95 0 0 1 0-1.9Z" fill="#AEAAA6"/></svg>`;
  return <SvgXml xml={xml} width={size} height={size} />;
}

export function QmkGradientInfoIcon({ size = 12 }: InfoIconProps) {
  const id = useGradientId('qmk_info_grad');
  // A radius of 5.25 and half the stroke, 0.75, reach 6 units from the middle, just to the edge of
  // the box.
  const xml = `<svg viewBox="0 0 12 12" fill="none"><defs><linearGradient id="${id}" x1="6" y1="0" x2="6" y2="12" gradientUnits="userSpaceOnUse"><stop stop-color="#3F568C"/><stop offset="1" stop-color="#50679A"/></linearGradient></defs><circle cx="6" cy="6" r="5.25" fill="#23355C" fill-opacity=".6" stroke="url(#${id})" stroke-width="1.5"/><path d="M5.4 5.2h1.2v3.7H5.4zM6 3.1a.72.72 0 1 1 0 1.44.72.72 0 0 1 0-1.44Z" fill="#C9C5C0"/></svg>`;
  return <SvgXml xml={xml} width={size} height={size} />;
}

export const IconDollar = ({ color }: { color?: string }) => (
  <View className="pr-[4px]">
    <Svg width={10} height={10} viewBox="0 0 10 10">
      <Circle cx={5} cy={5} r={4.8125} stroke={color} strokeWidth={0.375} fill="none" />
      <Path
        d="M5 1.9v.6c1 .05 1.7.55 1.8 1.4H6c-.1-.45-.5-.7-1-.7-.6 0-1 .25-1 .65 0 .35.3.55 1 .7 1.2.25 1.9.6 1.9 1.5 0 .8-.7 1.35-1.7 1.45v.6h-.5v-.6C3.6 7.4 3 6.85 2.9 6h.85c.1.5.5.75 1.15.75.7 0 1.1-.25 1.1-.65 0-.4-.3-.6-1.1-.75-1.1-.25-1.75-.6-1.75-1.45 0-.75.6-1.3 1.55-1.4v-.6Z"
        fill={color}
      />
    </Svg>
  </View>
);

/** `color` is one of the kit's tokens. */
export function OutlineClock({ color = 'fg-default' }: { color?: string }) {
  // The token comes without its prefix: "fg-default" is looked up as "--color-fg-default".
  const fill = useThemeVar(`--color-${color}`);
  return (
    <Svg width={24} height={24} viewBox="0 0 24 24" fill="none">
      <Circle cx={12} cy={12} r={8.8} stroke={fill} strokeWidth={2.4} />
      <Path d="M12 6.6V12l3.6 2.2" stroke={fill} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
}
