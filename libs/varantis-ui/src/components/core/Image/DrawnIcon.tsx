import Svg, { Path, SvgXml } from 'react-native-svg';
import { drawingSvg, STROKE_WIDTH } from '../../../icons/drawingSvg';
import type { Drawing } from '../../../icons/getDrawing';

interface DrawnIconProps {
  drawing: Drawing;
  color: string;
  width?: number;
  height?: number;
}

/** Draws from the built-in table: no request, no flash, the same on the phone and in the browser. */
export const DrawnIcon = ({ drawing, color, width = drawing.width, height = drawing.height }: DrawnIconProps) => {
  if (drawing.kind === 'flag' || drawing.kind === 'mark') {
    return <SvgXml xml={drawingSvg(drawing, color)} width={width} height={height} />;
  }
  const paint =
    drawing.kind === 'solid'
      ? { fill: color }
      : { stroke: color, strokeWidth: STROKE_WIDTH, strokeLinecap: 'round' as const, strokeLinejoin: 'round' as const };
  return (
    <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
      <Path d={drawing.path} {...paint} />
    </Svg>
  );
};
