import { View } from 'react-native';
import { tv } from '../../../styling/tv';
import { isRawCSSColor } from '../../../theme/cssValues';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';

const dividerStyles = tv({ slots: { divider: 'h-3 w-px bg-fg-minimal' } });

interface DividerProps {
  /** A colour name, with or without a leading "bg-", or a raw colour. */
  dividerColor?: string;
}

/** The thin upright line between two facts. */
export const Divider = ({ dividerColor }: DividerProps) => {
  const resolveColor = useResolveRawColor();
  const fill = !dividerColor
    ? ''
    : isRawCSSColor(dividerColor)
      ? dividerColor
      : resolveColor(dividerColor.replace(/^bg-/, ''), '');
  return <View className={dividerStyles().divider()} style={fill ? { backgroundColor: fill } : undefined} />;
};
