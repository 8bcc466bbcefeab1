/*
 * Turns the props of a logo row into values that are ready to draw: class strings, a mode, and two
 * callbacks for the dividers. The callbacks work as a pair: resolveDividerAt decides whether a gap
 * has a line and with which settings, and getDividerProps turns those settings into a class and a
 * style.
 */
import type { ViewProps, ViewStyle } from 'react-native';
import { cssColor } from '../../../theme/cssValues';
import { semanticBorderColorClasses } from '../../../theme/semanticClasses';
import { LogoLockupStyles } from './logoLockupStyles';
import type { DividerConfig, LogoLockupProps } from './types';

const DEFAULT_COLOR = 'fg-subtle';

export type ResolveDividerAt = (index: number) => DividerConfig | undefined;
export type GetDividerProps = (config: DividerConfig) => Pick<ViewProps, 'className' | 'style'>;

/**
 * The index counts gaps from 0, so 'first' gives a line at 0 and undefined at 1.
 */
const dividerAt = ({ divider, dividerColor }: LogoLockupProps, index: number): DividerConfig | undefined => {
  if (!divider) return undefined;
  if (divider === 'first' || divider === 'all') {
    return divider === 'all' || index === 0 ? { show: true, color: dividerColor ?? DEFAULT_COLOR } : undefined;
  }
  // A list is read by position: a hole in it or an index past its end yields undefined, which
  // means no line in that gap.
  const config = Array.isArray(divider) ? divider[index] : divider;
  // An omitted `show` counts as true; only an explicit false hides the line. The colour may stay
  // undefined here, because getDividerProps fills in the default.
  return config && config.show !== false ? { ...config, color: config.color ?? dividerColor } : undefined;
};

export function useLogoLockup(props: LogoLockupProps) {
  const { slots = [], gap, bisect, skeleton, className = '', id, testID } = props;
  const classes = LogoLockupStyles({ gap });

  // The line is the left border of a box, `width` thick. A colour with a semantic class uses that
  // class, and any other goes through cssColor into the inline style.
  const getDividerProps: GetDividerProps = ({ color = DEFAULT_COLOR, width = 1 }) => {
    const colorClass = semanticBorderColorClasses[color];
    const style: ViewStyle = { borderLeftWidth: width, borderTopWidth: 0, borderRightWidth: 0, borderBottomWidth: 0 };
    if (!colorClass) style.borderColor = cssColor(color);
    return { className: `${classes.divider()} ${colorClass ?? ''}`.trim(), style };
  };

  // A non-empty skeleton list wins over `bisect`, which wins over dividers; an empty list counts
  // as no skeleton.
  return {
    _props: {
      id,
      testID,
      slots,
      mode: skeleton?.length ? ('skeleton' as const) : bisect ? ('bisect' as const) : ('divider' as const),
      bisect,
      skeleton,
      className: `${classes.base()} ${classes.wrapper()} ${className}`.trim(),
      slotWrapperClass: classes.slotWrapper(),
      resolveDividerAt: ((index) => dividerAt(props, index)) as ResolveDividerAt,
      getDividerProps,
    },
  };
}
