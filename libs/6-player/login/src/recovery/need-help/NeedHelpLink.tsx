/*
 * Shows a "Need Help?" text that opens the help sheet over the current screen. The sheet is
 * mounted only while `isOpen` is true, so closing it discards its state and the next opening
 * starts afresh. `source` is passed through to the sheet.
 */
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { useState } from 'react';
import { View } from 'react-native';
import { NeedHelpSheet } from './NeedHelpSheet';

interface NeedHelpLinkProps {
  source: string;
  testID?: string;
  className?: string;
}

/**
 * Widens the pressable area beyond the text without moving the layout: 26 units more in height, 32
 * in width.
 */
const TOUCH_AREA = { top: 13, bottom: 13, left: 16, right: 16 };

export function NeedHelpLink({ source, testID = 'mfa-need-help', className = 'items-center' }: NeedHelpLinkProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <View className={className}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Need Help?"
        testID={testID}
        hitSlop={TOUCH_AREA}
        onPress={() => setIsOpen(true)}
      >
        <Body size="md-bold" color="fg-primary">
          Need Help?
        </Body>
      </Pressable>
      {isOpen ? <NeedHelpSheet open source={source} onClose={() => setIsOpen(false)} /> : null}
    </View>
  );
}
