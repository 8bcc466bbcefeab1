/*
 * Lays out the top row of a cashier view, with the title first and the back button at the right
 * end. Plain text becomes a level-one heading, while other children are placed unchanged in a
 * container with the header role, so `align` affects text only.
 */
import { Body } from '@varantis/ui/Body';
import { Heading } from '@varantis/ui/Heading';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import type { ReactNode } from 'react';
import { View } from 'react-native';

interface CashierDrawerHeaderProps {
  /** A text is drawn as the heading. */
  children: ReactNode;
  align?: 'left' | 'center';
  /**
   * Without it no back button is drawn, and `backText` goes unused.
   */
  onBackPress?: () => void;
  backText?: string;
}

/**
 * Enlarges the touch area around the small button without moving the layout.
 */
const BACK_HIT_SLOP = { top: 12, bottom: 12, left: 8, right: 8 };

/** A view's title and, where it has one, the way back. */
export function CashierDrawerHeader({ children, align = 'left', onBackPress, backText }: CashierDrawerHeaderProps) {
  // JSX that mixes text with an expression, such as `Step {2}`, arrives as an array and is not
  // drawn as the heading.
  const isText = typeof children === 'string' || typeof children === 'number';
  return (
    <View className="w-full flex-row items-center justify-between gap-sm">
      {isText ? (
        <Heading
          size="xl-bold"
          accessibilityRole="header"
          aria-level={1}
          // As far from the left as the sheet's close control reaches in from the right.
          className={align === 'center' ? 'flex-1 pl-9 text-center' : 'shrink'}
        >
          {children}
        </Heading>
      ) : (
        <View accessibilityRole="header" className="flex-row">
          {children}
        </View>
      )}
      {onBackPress ? (
        <Pressable
          role="button"
          accessibilityLabel={backText ? `Back: ${backText}` : 'Back'}
          hitSlop={BACK_HIT_SLOP}
          className="flex-row items-center gap-2xs"
          onPress={onBackPress}
        >
          <Icon name="icon_ui_chevron-left" color="fg-primary" size="md" decorative />
          {backText ? (
            <Body size="sm-bold" color="fg-primary">
              {backText}
            </Body>
          ) : null}
        </Pressable>
      ) : null}
    </View>
  );
}
