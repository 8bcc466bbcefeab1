/*
 * Draws still placeholders for markets that are loading, built from plain rounded blocks. The
 * blocks, rows and frames are elements created once when the module loads, and the component only
 * looks one up by type. React elements are never changed after creation, so one block can stand
 * several times in a frame and one frame in many cards.
 */
import type { ReactElement, ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

/**
 * Without flex a block keeps its width; textBar gives no width but a flex of 1, so it fills what
 * the buttons leave of the row.
 */
const block = (width: ViewStyle['width'], height: number, borderRadius: number, flex?: number) => (
  <View className="bg-bg-layer-two" style={{ width, height, borderRadius, flex }} />
);

const textBar = block(undefined, 14, 4, 1);
const button = block(52, 36, 6);
const wideButton = block(80, 44, 6);
const labelBar = block(40, 10, 4);
const dot = block(6, 6, 3);

/**
 * The caller's style comes after the defaults, so a gap passed in replaces the 6.
 */
const Row = ({ children, ...style }: ViewStyle & { children: ReactNode }) => (
  <View style={{ flexDirection: 'row', alignItems: 'center', gap: 6, ...style }}>{children}</View>
);

/**
 * The blocks hold no text, so the label here is all that a screen reader can announce.
 */
const Frame = ({ name, children, ...style }: ViewStyle & { name: string; children: ReactNode }) => (
  <View
    testID={name}
    role="status"
    aria-label="Loading markets"
    aria-busy
    className="justify-center bg-bg-default p-sm"
    style={{ gap: 8, ...style }}
  >
    {children}
  </View>
);

/**
 * A function, because the leading block differs: with one the gap is 8, without it 6.
 */
const marketRow = (lead?: ReactNode) => (
  <Row gap={lead ? 8 : 6}>
    {lead}
    {textBar}
    {button}
    {button}
    {button}
  </Row>
);

const SixPackSkeleton = (
  <Frame name="SixPackSkeleton" minHeight={140}>
    {marketRow()}
    {marketRow()}
    {block('60%', 10, 4)}
  </Frame>
);

const NColGroupedSkeleton = (
  <Frame name="NColGroupedSkeleton" minHeight={180}>
    <Row justifyContent="flex-end" paddingBottom={4}>
      {labelBar}
      {labelBar}
      {labelBar}
    </Row>
    {marketRow()}
    {marketRow()}
    {marketRow()}
  </Frame>
);

const CombinedSkeleton = (
  <Frame name="CombinedSkeleton" minHeight={160} gap={10}>
    {marketRow(block(28, 28, 14))}
    {marketRow(block(28, 28, 14))}
  </Frame>
);

const ScrollableSkeleton = (
  <Frame name="ScrollableSkeleton" minHeight={120}>
    <Row paddingBottom={4}>{block(80, 12, 4)}</Row>
    <Row overflow="hidden">
      {wideButton}
      {wideButton}
      {wideButton}
      {wideButton}
    </Row>
  </Frame>
);

const SliderSkeleton = (
  <Frame name="SliderSkeleton" minHeight={156} alignItems="center">
    <Row alignSelf="stretch">
      {textBar}
      {wideButton}
    </Row>
    <Row gap={4}>
      {dot}
      {dot}
      {dot}
    </Row>
  </Frame>
);

/**
 * Types that share a shape share one element. A type not listed here, 'sixpack' and undefined
 * included, gets SixPackSkeleton from the lookup below.
 */
const skeletons = new Map<string | undefined, ReactElement>([
  ['combined', CombinedSkeleton],
  ['stacked', CombinedSkeleton],
  ['rowgrouped', CombinedSkeleton],
  ['scrollable', ScrollableSkeleton],
  ['slider', SliderSkeleton],
  ['standard', NColGroupedSkeleton],
  ['markettabs', NColGroupedSkeleton],
  ['selectiontabs', NColGroupedSkeleton],
]);

/** A still picture in the shape of a template: cheap enough to mount a page full of them in one frame. */
export function MarketTemplateSkeleton({ type }: { type?: string }) {
  return skeletons.get(type) ?? SixPackSkeleton;
}
