import Svg, { Path, SvgXml } from 'react-native-svg';
import { drawingSvg } from '../../../icons/drawingSvg';
import type { Drawing } from '../../../icons/getDrawing';

interface DrawnIconProps {
  drawing: Drawing;
  color: string;
  width?: number;
  height?: number;
}

/** A line that only grew with its icon would be a hair at 12 pixels and a bar at 72. */
const strokeWidthAt = (size: number) => {
  if (size <= 12) return 2.5;
  if (size <= 16) return 2.25;
  if (size <= 24) return 2;
  return size <= 36 ? 1.75 : 1.5;
};

/** Draws from the built-in table: no request, no flash, the same on the phone and in the browser. */
export const DrawnIcon = ({ drawing, color, width = drawing.width, height = drawing.height }: DrawnIconProps) => {
  if (drawing.kind === 'flag' || drawing.kind === 'mark') {
    return <SvgXml xml={drawingSvg(drawing, color)} width={width} height={height} />;
  }
  const paint =
    drawing.kind === 'solid'
      ? { fill: color }
      : {
          stroke: color,
          strokeWidth: strokeWidthAt(height),
          strokeLinecap: 'round' as const,
          strokeLinejoin: 'round' as const,
        };
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
      <Path d={drawing.path} {...paint} />
    </Svg>
  );
};
