/*
 * Draws the row of action tiles behind a swiped item. An option is either a record, drawn as a
 * coloured button with icon and text, or a ready React element, which is placed as it is. A press
 * on a record's tile calls its `onClick` with the event and the id of the option.
 */
import { isValidElement, type ReactElement } from 'react';
import { View, type GestureResponderEvent } from 'react-native';
import { cx } from '../../../styling/cx';
import { semanticBgColorClasses } from '../../../theme/semanticClasses';
import { Icon, type IconProps } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import { Heading } from '../Typography/Typography';

interface SwipeOptionPress {
  e: GestureResponderEvent;
  id: string;
}

export interface SwipeOptionRecord {
  /**
   * Also serves as the React key, so it must differ from the other ids and from the positions of
   * options that have none.
   */
  id?: string | number;
  text?: string;
  fgColor?: string;
  bgColor?: string;
  icon?: string | Partial<IconProps>;
  iconSize?: IconProps['size'];
  iconColor?: string;
  onClick?: (press: SwipeOptionPress) => void;
}

export type SwipeOption = SwipeOptionRecord | ReactElement;

/**
 * A string is taken as the icon's name. An object is spread last, so its own size and colour win
 * over `iconSize` and `iconColor`.
 */
function OptionIcon({ icon, iconSize, iconColor = 'fg-inverse' }: SwipeOptionRecord) {
  if (!icon) return null;
  if (typeof icon === 'string') return <Icon name={icon} size={iconSize} color={iconColor} />;
  return <Icon {...({ size: iconSize, color: iconColor, ...icon } as IconProps)} />;
}

function SwipeOptionTile({ option, id }: { option: SwipeOptionRecord; id: string }) {
  // `bgColor` is a token looked up in the theme table; one that is not found there gets the base
  // background.
  const { text, fgColor = 'fg-inverse', bgColor = 'bg-base' } = option;
  return (
    <Pressable
      className={cx(
        'min-w-11 flex-col items-center justify-around self-stretch px-md',
        semanticBgColorClasses[bgColor] ?? 'bg-bg-base',
      )}
      accessibilityRole="button"
      accessibilityLabel={text}
      onPress={(e) => option.onClick?.({ e, id })}
    >
      <View className="items-center gap-2xs">
        <OptionIcon {...option} />
        {text ? (
          <Heading size="sm-bold" color={fgColor}>
            {text}
          </Heading>
        ) : null}
      </View>
    </Pressable>
  );
}

export function SwipeOptions({ options }: { options?: SwipeOption[] }) {
  if (!options?.length) return null;
  return (
    <View className="h-full flex-row">
      {options.map((option, index) => {
        // An element brings its own look and press handling, so it only gets a wrapper to carry
        // the key.
        if (isValidElement(option)) return <View key={index}>{option}</View>;
        const record = option as SwipeOptionRecord;
        // Without an id the position is used, so the third option reports "2". An id of 0 is kept,
        // because `??` passes over only null and undefined.
        const id = String(record.id ?? index);
        return <SwipeOptionTile key={id} id={id} option={record} />;
      })}
    </View>
  );
}
