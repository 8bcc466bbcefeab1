/*
 * Draws an item as an icon with its label below and, if there is one, a badge on the icon. The
 * icon and the badge become positioned layers through buildIconComposerElements, and IconLayerView
 * places each of them in a square box. The badge is either a live count from an observable or a
 * fixed one that comes with the item, and the live one wins.
 */
import { View, type ViewStyle } from 'react-native';
import type { Observable } from '@varantis/state';
import { useObservableProp } from '../../../hooks/useObservableProp';
import { cx } from '../../../styling/cx';
import { Badge } from '../Badge/Badge';
import { Skeleton } from '../Skeleton/Skeleton';
import { Typography } from '../Typography/Typography';
import { buildIconComposerElements, buildIconElement, type IconLayer } from './buildIconElement';
import { NavPressable } from './NavPressable';
import { stackedIconSize, stackedItemSizeMap } from './navSizes';
import type { NavItemProps } from './types';

/**
 * Item widths by step, the same three steps that stackedItemSizeMap yields; labelSizes has to
 * cover them too.
 */
const widths = { sm: 64, md: 76, lg: 88 };
const labelSizes = { sm: 'xs', md: 'sm', lg: 'md' } as const;

type BadgeValue = string | number | undefined;

/**
 * A component of its own, so a new count redraws the badge without redrawing the whole item.
 */
function StackedBadge({ $badge, showDropShadow }: { $badge?: Observable<BadgeValue>; showDropShadow?: boolean }) {
  // The cast relies on the caller, which draws this component only when `$badge` is set.
  const value = useObservableProp<BadgeValue>($badge as Observable<BadgeValue>);
  // Zero means no badge, but only as a number: the text '0' would be shown.
  if (value === undefined || value === null || value === '' || value === 0) return null;
  return (
    <Badge
      size="xs"
      text={String(value)}
      bgColor="status-notification"
      fgColor="fg-inverse"
      showDropShadow={showDropShadow}
    />
  );
}

/** A quick link's badge comes with the link and wears its colours. */
function LinkBadge({ badge }: Pick<NavItemProps, 'badge'>) {
  // An object brings its text and colours together, while a bare value becomes the text. An empty
  // text or 0 draws nothing.
  const { text, ...colors } = typeof badge === 'object' ? badge : { text: badge };
  return text ? <Badge size="xs" {...colors} text={String(text)} /> : null;
}

/**
 * The negative offsets let a layer hang over the corner of the icon's box, by 4 to the right and 2
 * below.
 */
const places: Record<string, ViewStyle> = {
  center: { inset: 0, alignItems: 'center', justifyContent: 'center' },
  bottomRight: { right: -4, bottom: -2 },
  all: { inset: 0 },
};

function IconLayerView({ layer }: { layer: IconLayer }) {
  const { position, justify = 'all' } = layer.positioning;
  // Layers take no touches, so a press on the icon or the badge reaches the pressable around them.
  // Without a `justify` a layer fills the box.
  return (
    <View pointerEvents="none" style={[{ position, backgroundColor: layer.background?.primaryColor }, places[justify]]}>
      {layer.foreground?.element}
    </View>
  );
}

/** An icon over its label, with an optional count. */
export function NavItemStacked(props: NavItemProps) {
  // The size falls back to 'xs' here, not to 'md' as for tabs and pills.
  const { size = 'xs', label, selected = false, disabled = false } = props;
  // The item's size maps to one of the steps sm, md and lg, which selects width and label size;
  // the icon's size is taken from the size itself.
  const step = stackedItemSizeMap[size];
  const width = stackedIconSize(size);
  if (props.skeleton) {
    // On the header's colours a dark theme's grey all but vanishes.
    const tint = props.mode === 'dark' ? '!bg-neutrals-opacity-20' : undefined;
    // The placeholder keeps the item's width, with a round icon and a bar 20 narrower than the
    // item: 76 gives 56 at step md.
    return (
      <View className="items-center gap-1" style={{ width: widths[step] }}>
        <Skeleton className={tint} width={width} height={width} rounded="full" />
        <Skeleton className={tint} width={widths[step] - 20} height={12} rounded="sm" />
      </View>
    );
  }
  // With `$badge` set this is an element even while the count is 0 and nothing is drawn. The
  // accessibility label below is therefore left out in that case too, and the item is read by its
  // content.
  const badge = props.$badge ? (
    <StackedBadge $badge={props.$badge} showDropShadow={props.showDropShadow} />
  ) : props.badge ? (
    <LinkBadge badge={props.badge} />
  ) : null;
  const layers = buildIconComposerElements(
    buildIconElement(props.leadingIcon, size, props.readableColor),
    badge,
    width,
  );
  return (
    <NavPressable
      id={props.id}
      testID={props.testID ?? props.dataQa}
      role={props.role}
      pressMode={props.pressMode}
      selected={selected}
      disabled={disabled}
      // Without a label of its own the item is read as it is drawn, with its badge.
      accessibilityLabel={props.accessibilityLabel ?? (badge ? undefined : label)}
      className={cx('items-center gap-1', props.equalWidth ? 'min-w-0 flex-1' : 'shrink-0', disabled && 'opacity-50')}
      style={props.equalWidth ? undefined : { width: widths[step] }}
      onPress={() => props.onClick?.()}
    >
      <View style={{ width, height: width }}>
        {layers.map((layer, index) => (
          <IconLayerView key={index} layer={layer} />
        ))}
      </View>
      {label ? (
        <Typography
          variant="body"
          size={props.boldText || selected ? `${labelSizes[step]}-bold` : labelSizes[step]}
          color={props.readableColor ?? props.textColor}
          className={cx('text-center', props.className)}
          numberOfLines={2}
        >
          {label}
        </Typography>
      ) : null}
    </NavPressable>
  );
}
