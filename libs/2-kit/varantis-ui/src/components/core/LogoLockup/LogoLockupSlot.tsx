/*
 * Draws one logo by what its slot holds. A bare node is just wrapped; a record becomes a link if
 * it has an address, else a button if it has a handler, else a picture if it has a label, else a
 * plain view. The order matters, as a record may have several of these.
 */
import { openUrl } from '@varantis/platform';
import { isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { linkProps } from '../Link/linkProps';
import { Pressable } from '../Pressable/Pressable';
import type { LogoSlot } from './types';

/**
 * A React element is an object too, so it is ruled out before the look for `content`. Text, null
 * and lists also count as bare nodes.
 */
const isSlotRecord = (slot: LogoSlot | ReactNode): slot is LogoSlot =>
  typeof slot === 'object' && slot !== null && !isValidElement(slot) && 'content' in slot;

/**
 * Reached through `openLink`, which sends tel: and sms: addresses to `openUrl` itself, without
 * this option.
 */
const openInSystem = (url: string) => void openUrl(url, { browser: 'system' });
const SLOP = 8;

/** One logo: as it is, or a link, a button or a labelled picture. */
export function LogoLockupSlot({ slot, className }: { slot: LogoSlot | ReactNode; className?: string }) {
  if (!isSlotRecord(slot)) return <View className={className}>{slot}</View>;
  const { content, href, onPress, accessibilityLabel } = slot;
  if (href) {
    return (
      <Pressable
        className={className}
        aria-label={accessibilityLabel}
        hitSlop={SLOP}
        {...linkProps(href, openInSystem)}
      >
        {content}
      </Pressable>
    );
  }
  if (onPress) {
    return (
      <Pressable
        className={`${className ?? ''} cursor-pointer`}
        role="button"
        aria-label={accessibilityLabel}
        hitSlop={SLOP}
        onPress={onPress}
      >
        {content}
      </Pressable>
    );
  }
  // `accessible` makes the view one element, read by its label instead of by its parts.
  const access = accessibilityLabel
    ? ({ accessible: true, role: 'img', 'aria-label': accessibilityLabel } as const)
    : {};
  return (
    <View className={className} {...access}>
      {content}
    </View>
  );
}
