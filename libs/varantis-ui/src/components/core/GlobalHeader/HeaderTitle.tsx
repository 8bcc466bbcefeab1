/*
 * Draws the header's title as one truncated line, with an optional icon before it and an optional
 * chevron behind it. The row is built once and returned as it is when there is no press handler;
 * otherwise it is wrapped in a pressable. The heading role, its level and the test id then move
 * from the row to the wrapping elements, so that none of them appears twice.
 */
import { View } from 'react-native';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import { Heading } from '../Typography/Typography';
import type { HeaderBundle } from './useGlobalHeader';

export function HeaderTitle(props: HeaderBundle) {
  const { title, titleIcon, titleSize, titleIconSize, showTitleDropdown, onTitlePress, testID, _classes } = props;
  // Without a title nothing is drawn, not even the icon or the chevron.
  if (!title) return null;
  const rowTestID = `${testID}-title`;
  const row = (
    <View testID={onTitlePress ? undefined : rowTestID} className={_classes.titleRow()}>
      {titleIcon && <Icon name={titleIcon} size={titleIconSize} color="fg-global-white" mode="dark" decorative />}
      <Heading
        size={titleSize}
        color="fg-global-white"
        className="shrink"
        numberOfLines={1}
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
