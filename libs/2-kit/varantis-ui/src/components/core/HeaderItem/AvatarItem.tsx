/*
 * Draws the header's account button in layers: the avatar picture, a see-through pressable over
 * it, and at most one mark in the corner. Status and picture may be observables and are followed
 * while mounted. The marks lie above the pressable but ignore touches, so a press on them still
 * reaches it.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { useObservableProp } from '../../../hooks/useObservableProp';
import { useResolveRawColor } from '../../../theme/useResolveRawColor';
import { Avatar } from '../Avatar/Avatar';
import { Icon } from '../Icon/Icon';
import { Pressable } from '../Pressable/Pressable';
import { Heading } from '../Typography/Typography';
import type { TypographySize } from '../Typography/typographyMap';
import type { AvatarDescriptor } from './types';

interface AvatarItemProps {
  avatar: AvatarDescriptor;
  /** Pixels. */
  size: number;
  /**
   * Applies to the initials only; the person icon takes its size from the avatar.
   */
  headingSize?: TypographySize;
  testID?: string;
}

/**
 * Unlike the tier badge, this mark has a label, because it tells the player something that the
 * picture does not.
 */
function AlertMark() {
  return (
    <View
      className="rounded-full bg-fg-global-black"
      style={{ position: 'absolute', top: -3, right: -3, pointerEvents: 'none' }}
    >
      <Icon name="icon_ui_error" size="md" color="status-alert" accessibilityLabel="Needs attention" />
    </View>
  );
}

/**
 * The radius of 7 is half of 14, which makes the badge a circle.
 */
function TierBadge({ color }: { color: string }) {
  return (
    <View
      className="absolute items-center justify-center"
      style={{
        top: -2,
        right: -2,
        width: 14,
        height: 14,
        borderRadius: 7,
        backgroundColor: color,
        pointerEvents: 'none',
      }}
    >
      <Icon name="brand_vrn_laurel" size={10} color="fg-global-white" decorative />
    </View>
  );
}

/** The logged-in player: initials, picture or a person, with an alert mark or the tier's badge. */
export const AvatarItem = memo(function AvatarItem({ avatar, size, headingSize = 'sm-bold', testID }: AvatarItemProps) {
  const status = useObservableProp(avatar.status);
  const imageUrl = useObservableProp(avatar.imageUrl);
  const resolveColor = useResolveRawColor();
  // No border colour means no badge. A colour goes through the resolver, so tokens and raw colours
  // both work.
  const tierColor = avatar.borderColor ? resolveColor(avatar.borderColor, 'transparent') : undefined;
  // An alert takes the corner from the tier badge; the two are never shown together.
  const hasAlert = status === 'alert';

  // Empty initials count as none, which lets the person icon stand in.
  const initials = avatar.initials ? (
    <Heading size={headingSize} color="fg-global-white">
      {avatar.initials}
    </Heading>
  ) : undefined;
  // The icon is the last resort, used with neither picture nor initials. A size of exactly 36
  // still gets the "md" icon.
  const person = imageUrl ? undefined : (
    <Icon name="icon_ui_person" color="fg-global-white" size={size > 36 ? 'xl' : 'md'} decorative />
  );
  // The press area grows to 44 a side: a size of 36 gets (44 - 36) / 2 = 4 on each edge, and 44 or
  // more gets nothing extra.
  return (
    <View className="relative">
      {/* The initials are a picture, not the button's text: they stand beside it and are not read out. */}
      <View aria-hidden>
        <Avatar
          id={testID}
          type="circle"
          size={size}
          src={imageUrl ?? undefined}
          bgColor="rgba(255,255,255,0.20)"
          mode="dark"
          border="none"
          icon={initials ?? person}
        />
      </View>
      <Pressable
        testID={testID}
        role="button"
        aria-label="Account"
        disabled={!avatar.onPress}
        hitSlop={Math.max(0, (44 - size) / 2)}
        onPress={avatar.onPress}
        className="absolute inset-0 rounded-full"
      />
      {hasAlert && <AlertMark />}
      {tierColor !== undefined && !hasAlert && <TierBadge color={tierColor} />}
    </View>
  );
});
