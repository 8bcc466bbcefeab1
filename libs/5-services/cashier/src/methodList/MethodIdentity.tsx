/*
 * Draws the icon, name and optional subtitle that identify a method in a row, with a
 * minimum-amount line for wire transfers.
 */
import { dollarSign } from '@varantis/core-jurisdiction';
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { View } from 'react-native';
import { getCashierMethodDisplayInfo, getCashierMethodIcon } from '../methods/display';
import type { CashierMethod } from '../methods/types';

/**
 * Counted in characters before the dots, which come on top: a shortened name has up to 27.
 */
const LONGEST_NAME = 24;

/** Keeps the last digits, which tell a player's accounts apart. */
function shorten(name: string): string {
  if (name.length <= LONGEST_NAME) return name;
  // Takes a space, any symbols and four closing digits. "First National Checking •••• 1234" yields
  // the 10 characters " •••• 1234", leaving 14 for the start: "First National... •••• 1234".
  // Without such an ending, the first 24 characters are kept.
  const [digits = ''] = / \W*\d{4}$/.exec(name) ?? [];
  return `${name.slice(0, LONGEST_NAME - digits.length)}...${digits}`;
}

export function MethodIdentity({ method, dimmed }: { method: CashierMethod; dimmed?: boolean }) {
  const { name, subtitle } = getCashierMethodDisplayInfo(method);
  return (
    <View className="shrink flex-row items-center gap-sm" style={dimmed && { opacity: 0.4 }}>
      <Icon name={getCashierMethodIcon(method)} size={32} decorative />
      <View className="shrink">
        <Body size="md-bold" numberOfLines={2}>
          {shorten(name)}
        </Body>
        {subtitle ? <Body size="xs">{subtitle}</Body> : null}
        {method.type === 'WireTransfer' ? (
          <Body size="xs" color="fg-subtle">
            {`We require a minimum of ${dollarSign()}2,500.`}
          </Body>
        ) : null}
      </View>
    </View>
  );
}
