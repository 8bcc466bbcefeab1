import { useState } from 'react';
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import { Heading } from '../Typography/Typography';
import type { HeaderBundle } from './useGlobalHeader';

/** Of a capital letter at the title's usual size, and what the icons beside the title take, in points. */
const LETTER_WIDTH = 10;
const ICON_ROOM = 28;
const CHEVRON_ROOM = 20;

export function HeaderTitle(props: HeaderBundle) {
  const { title, titleIcon, titleSize, titleIconSize, showTitleDropdown, onTitlePress, testID, _classes } = props;
  const [width, setWidth] = useState(Infinity);
  if (!title) return null;
  const room = width - (titleIcon ? ICON_ROOM : 0) - (showTitleDropdown ? CHEVRON_ROOM : 0);
  // Two small lines are as high as the buttons beside them.
  const isLong = title.length * LETTER_WIDTH > room;
  const rowTestID = `${testID}-title`;
  const row = (
    <View
      testID={onTitlePress ? undefined : rowTestID}
      className={_classes.titleRow()}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {titleIcon && !isLong && (
        <Icon name={titleIcon} size={titleIconSize} color="fg-global-white" mode="dark" decorative />
      )}
      <Heading
        size={isLong ? 'xs-bold' : titleSize}
        color="fg-global-white"
        className={isLong ? 'shrink leading-4' : 'shrink'}
        numberOfLines={isLong ? 2 : 1}
        ellipsizeMode="tail"
        {...(!onTitlePress && { role: 'heading', 'aria-level': 1 })}
      >
        {title}
      </Heading>
      {showTitleDropdown && <Icon name="icon_ui_chevron_down" size="xs" color="fg-global-white" decorative />}
    </View>
  );
  if (!onTitlePress) return row;
  return (
    // A heading inside a button is hidden from screen readers, so the button stands inside the heading.
    <View role="heading" aria-level={1} aria-label={title} className="min-w-0 flex-1 flex-row">
      <Pressable
        testID={rowTestID}
        className="min-w-0 flex-1 flex-row"
        role="button"
        aria-label={`${title} dropdown`}
        hitSlop={10}
        onPress={onTitlePress}
      >
        {row}
      </Pressable>
    </View>
  );
}
