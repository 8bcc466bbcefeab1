/*
 * Draws venues as pins on a decorative background, without map tiles. The coordinates of the
 * markers, and of the player when known, are scaled to percentages of the view, so that they fit
 * at any size. The ground is fixed artwork and has no relation to the real streets. A press on a
 * pin reports its id to the parent, which passes the selection back as selectedId.
 */
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { cx } from '@varantis/ui/styling';
import { useThemeVar } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import type { VenueMapProps } from './mapTypes';
import type { Position } from './tetheredReg';

// Where there is no map provider: the places as they lie to each other, on a drawn ground.

const STREETS = [
  'M-10 70 C80 40 160 110 410 60',
  'M-10 180 C120 150 240 230 410 170',
  'M60 -10 C90 90 30 190 80 310',
  'M210 -10 C190 110 260 200 220 310',
  'M330 -10 C350 80 300 170 350 310',
];
/**
 * Like the streets, drawn in the 400 by 300 units of the viewBox, with ends beyond its edges so
 * that no line stops in view.
 */
const RIVER = 'M-10 260 C90 210 150 300 260 250 S370 270 410 220';

/**
 * The drawing fills the view by cropping, not stretching, and lets touches through. Its colors
 * come from the theme.
 */
function Ground() {
  const street = useThemeVar('--color-fg-minimal');
  const water = useThemeVar('--color-status-informational-minimal');
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <Svg width="100%" height="100%" viewBox="0 0 400 300" preserveAspectRatio="xMidYMid slice">
        <Path d={RIVER} stroke={water} strokeWidth={26} fill="none" />
        {STREETS.map((line) => (
          <Path key={line} d={line} stroke={street} strokeWidth={5} fill="none" />
        ))}
      </Svg>
    </View>
  );
}

/** Leaves room for the pins and their names. */
const INSET = 0.16;

/** In percent of the map, with all places in view. */
function project(places: readonly Position[]) {
  // Maps the lowest value to 16%, the highest to 84% and the rest evenly between. For 10, 12 and
  // 14 the span is 4, and 12 lands at 100 * (0.16 + 0.68 * 2 / 4) = 50%. If all values are equal
  // the span is 0, and the middle is taken instead of dividing by zero.
  const range = (values: number[]) => {
    const low = Math.min(...values);
    const span = Math.max(...values) - low;
    return (value: number) =>
      `${100 * (span === 0 ? 0.5 : INSET + ((1 - 2 * INSET) * (value - low)) / span)}%` as const;
  };
  const x = range(places.map(({ lng }) => lng));
  // Latitude grows northward but top grows downward, hence the minus: of 41 and 40, the values -41
  // and -40 put 41 at 16% and 40 at 84%. Each axis has its own scale, so distances are not true to
  // each other.
  const y = range(places.map(({ lat }) => -lat));
  return ({ lat, lng }: Position) => ({ left: x(lng), top: y(-lat) });
}

const PIN = 44;

export function PlainMap({ center, isPlayerAtCenter, markers, selectedId, onPressMarker }: VenueMapProps) {
  // The player's position counts toward the scale only when it is real; a default center would
  // squeeze the pins together for a point that is not drawn.
  const place = project([...markers.map(({ position }) => position), ...(isPlayerAtCenter ? [center] : [])]);
  return (
    <View className="flex-1 overflow-hidden bg-bg-subtle">
      <Ground />
      {markers.map(({ id, title, description, position }) => {
        const isSelected = id === selectedId;
        // The position holds strings such as '84%', from which parseFloat reads 84. For that pin
        // the name gets bottom: 48, which puts it above the pin; a pin at 50% or less gets top:
        // 48, which puts it below.
        const spot = place(position);
        // Below the lowest pins there is no room for a name.
        const nameSide = parseFloat(spot.top) > 50 ? 'bottom' : 'top';
        // The box is 120 wide and as high as the pin, since the name is positioned absolutely, so
        // margins of -60 and -22 center it on the spot. With box-none its empty sides don't block
        // presses on neighboring pins, and zIndex lifts the selected one above the others.
        return (
          <View
            key={id}
            className="absolute items-center"
            pointerEvents="box-none"
            style={[spot, { width: 120, marginLeft: -60, marginTop: -PIN / 2, zIndex: isSelected ? 1 : 0 }]}
          >
            <Pressable
              role="button"
              aria-label={[title, description].filter(Boolean).join(', ')}
              aria-pressed={isSelected}
              testID={`tethered-marker-${id}`}
              onPress={() => onPressMarker(id)}
              className={cx(
                'items-center justify-center rounded-full border-2 border-bg-default',
                isSelected ? 'bg-fg-default' : 'bg-bg-primary',
              )}
              style={{ width: PIN, height: PIN }}
            >
              <Icon name="icon_ui_pin" size="md" color="bg-default" decorative />
            </Pressable>
            {isSelected && (
              <View
                className="absolute left-0 right-0 items-center"
                pointerEvents="none"
                style={{ [nameSide]: PIN + 4 }}
              >
                <View className="rounded-md bg-bg-default px-xs py-2xs">
                  <Body size="xs-bold" className="text-center" numberOfLines={2}>
                    {title}
                  </Body>
                </View>
              </View>
            )}
          </View>
        );
      })}
      {isPlayerAtCenter && (
        <View
          pointerEvents="none"
          role="img"
          aria-label="You are here"
          className="absolute size-[18px] rounded-full border-[3px] border-bg-default bg-status-informational"
          style={[place(center), { marginLeft: -9, marginTop: -9, zIndex: 2 }]}
        />
      )}
    </View>
  );
}
