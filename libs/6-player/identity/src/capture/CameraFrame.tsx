/*
 * Draws the window for the camera or its picture, in one of two shapes, and the spinner laid over
 * it while the camera starts. A face gets a clipped circle. A document gets a rounded box with
 * four corner brackets, which are siblings of the clipped box because they lie outside it and
 * would be cut off within.
 */
import { Loading } from '@varantis/ui/Loading';
import { useThemeVar } from '@varantis/ui/theme';
import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';

const SIZE = 21;
/**
 * Equals the stroke's width: a line centred on 1 covers 0 to 2 of the drawing, which this offset
 * puts just outside the window's edge.
 */
const OUTSIDE = -2;

const Corner = ({ style, d, color }: { style: ViewStyle; d: string; color: string }) => (
  <Svg width={SIZE} height={SIZE} viewBox={`0 0 ${SIZE} ${SIZE}`} style={[{ position: 'absolute' }, style]}>
    <Path d={d} stroke={color} strokeWidth={2} fill="none" />
  </Svg>
);

/**
 * Each path is a short line, an arc of radius 16 like the window's corners, and another line. The
 * first runs up from (1, 21) to (1, 17), turns to (17, 1) and ends at (21, 1). `d` also serves as
 * the React key, so no two may be equal.
 */
const CORNERS: readonly { style: ViewStyle; d: string }[] = [
  { style: { top: OUTSIDE, left: OUTSIDE }, d: 'M1 21 L1 17 A16 16 0 0 1 17 1 L21 1' },
  { style: { top: OUTSIDE, right: OUTSIDE }, d: 'M20 21 L20 17 A16 16 0 0 0 4 1 L0 1' },
  { style: { bottom: OUTSIDE, left: OUTSIDE }, d: 'M1 0 L1 4 A16 16 0 0 0 17 20 L21 20' },
  { style: { bottom: OUTSIDE, right: OUTSIDE }, d: 'M20 0 L20 4 A16 16 0 0 1 4 20 L0 20' },
];

/** Around what a document has to fill. */
function CornerBrackets() {
  const color = useThemeVar('--color-fg-default') || '#000';
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {CORNERS.map(({ style, d }) => (
        <Corner key={d} style={style} d={d} color={color} />
      ))}
    </View>
  );
}

export const CameraWarmup = () => (
  <View pointerEvents="none" className="items-center justify-center" style={StyleSheet.absoluteFill}>
    <Loading type="spinner" size="md" testID="kyc-camera-warmup" />
  </View>
);

/**
 * At a width of 375 the height is 260, at 300 it is 208; `maxHeight` stops it from growing further
 * on wide screens.
 */
const DOCUMENT = { aspectRatio: 375 / 260, maxHeight: 260 } as const;
/**
 * Any radius of at least 130, half the side, makes this square a circle.
 */
const FACE = { width: 260, height: 260, borderRadius: 944 } as const;

interface CameraFrameProps {
  shape: 'document' | 'face';
  children: ReactNode;
}

/** The window through which the camera, or the picture that it took, is seen. */
export const CameraFrame = ({ shape, children }: CameraFrameProps) =>
  shape === 'face' ? (
    <View className="self-center overflow-hidden bg-neutrals-black" style={FACE}>
      {children}
    </View>
  ) : (
    <View className="w-full self-center" style={DOCUMENT}>
      <View className="flex-1 overflow-hidden rounded-[16px] bg-neutrals-black">{children}</View>
      <CornerBrackets />
    </View>
  );
