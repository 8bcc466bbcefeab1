import { Display, type TypographyProps } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface SteadyWidthProps extends Pick<TypographyProps, 'size'> {
  /** The amount that is shown, in the display face. */
  text: string;
  children: ReactNode;
}

/** The last thousand is what climbs before one's eyes, and "0" is the widest digit of the display face. */
const atItsWidest = (text: string) => text.replace(/[^,]*$/, (end) => end.replace(/\d/g, '0'));

/** Holds room for an amount that climbs: no two digits are equally wide, and a frame around them would tremble. */
export const SteadyWidth = ({ text, size, children }: SteadyWidthProps) => (
  <View>
    <Display aria-hidden size={size} style={{ height: 0, opacity: 0 }}>
      {atItsWidest(text)}
    </Display>
    {children}
  </View>
);
