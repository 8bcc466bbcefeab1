/*
 * Stacks backgrounds and foregrounds inside one clipped container. Composer and each layer pass
 * their positioning through place, which splits it into alignment classes and plain style values.
 * Within a layer the background is drawn first and the foreground over it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewProps, type ViewStyle } from 'react-native';
import { cx } from '../../../styling/cx';
import { Background } from '../Background/Background';
import type { BackgroundBaseProps } from '../Background/buildBackgroundStyles';

type Justify = 'center' | 'top' | 'bottom' | 'left' | 'right' | 'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight';

interface LayerPositioning extends Pick<
  ViewStyle,
  'position' | 'top' | 'bottom' | 'left' | 'right' | 'width' | 'height' | 'zIndex'
> {
  justify?: Justify;
}

export interface ComposerLayer {
  background?: BackgroundBaseProps & { className?: string };
  foreground?: { element: ReactNode; positioning?: LayerPositioning };
  positioning?: LayerPositioning;
}

interface ComposerProps extends Omit<ViewProps, 'children'> {
  /**
   * Empty entries draw nothing but keep their index, so a layer switched on or off by a condition
   * doesn't change the keys of those after it.
   */
  elements?: (ComposerLayer | null | undefined | false)[];
  positioning?: LayerPositioning;
  shape?: 'circle' | 'square';
  className?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * Views lay out in a column, so "items" aligns across and "justify" aligns down: "topRight" is
 * items-end with justify-start.
 */
const justifyClasses: Record<Justify, string> = {
  center: 'items-center justify-center',
  top: 'items-center justify-start',
  bottom: 'items-center justify-end',
  left: 'items-start justify-center',
  right: 'items-end justify-center',
  topLeft: 'items-start justify-start',
  topRight: 'items-end justify-start',
  bottomLeft: 'items-start justify-end',
  bottomRight: 'items-end justify-end',
};

/**
 * Takes justify out because it is no style property; without positioning both results are empty.
 */
const place = ({ justify, ...box }: LayerPositioning = {}) => ({ classes: justify && justifyClasses[justify], box });

const Layer = ({ background, foreground, positioning }: ComposerLayer) => {
  const layer = place(positioning);
  // The foreground box fills its layer unless its own positioning sizes it, and centres its
  // element when no justify is given.
  const front = place(foreground?.positioning);
  // A layer without a place of its own covers the shape, or the layers would stand in a column.
  const fills = positioning?.position === undefined && positioning?.width === undefined;
  // Only position and width decide whether a layer fills: one with just a height still gets the
  // absolute inset, with that height as a style on top.
  return (
    <View className={cx(fills && 'absolute inset-0', layer.classes)} style={layer.box}>
      {background && <Background {...background} position="absolute" inset />}
      {foreground && (
        <View className={cx('h-full w-full', front.classes ?? justifyClasses.center)} style={front.box}>
          {foreground.element}
        </View>
      )}
    </View>
  );
};

/** Lays pictures and colours over each other, in list order, clipped to one shape. */
export const Composer = ({ elements = [], positioning, shape, className, style, ...rest }: ComposerProps) => {
  const { classes, box } = place(positioning);
  return (
    <View
      {...rest}
      className={cx('overflow-hidden', shape === 'circle' && 'rounded-full', classes, className)}
      style={[box, style]}
    >
      {elements.map((layer, index) => layer && <Layer key={index} {...layer} />)}
    </View>
  );
};
