/*
 * Draws one transaction at a fixed height, with its texts on the left and the signed amount on the
 * right. Whether `onPress` is given decides between a plain view and a button with a chevron, and
 * both wrap the same content.
 */
import { formatDollarDisplay } from '@varantis/core-jurisdiction';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import type { Transaction } from './transactionHistoryApi';

/**
 * Built once, since creating a formatter costs far more than using it. It names no time zone, so
 * times appear in that of the device.
 */
const time = new Intl.DateTimeFormat('en-US', {
  month: 'short',
  day: 'numeric',
  year: 'numeric',
  hour: 'numeric',
  minute: '2-digit',
});

/**
 * `format` throws on an invalid date, so a text that is not empty must be one that `Date` can
 * read.
 */
const formatTime = (text: string | null): string => (text ? time.format(new Date(text)) : 'Date unknown');

/** "+$50.00", "-$20.00". What moved nothing has no sign. */
function formatAmount(cents: number, jurisdictionCode: string | null): string {
  // Just the plus is added here, so 5000 gets one, while zero and negative amounts stay as
  // `formatDollarDisplay` writes them.
  const amount = formatDollarDisplay(cents, jurisdictionCode);
  return cents > 0 ? `+${amount}` : amount;
}

interface TransactionRowProps {
  transaction: Transaction;
  typeName: string;
  jurisdictionCode: string | null;
  /** For a casino round, which has a page of its own. */
  onPress?: (transaction: Transaction) => void;
}

/**
 * The list's skeletons share this height. Name and description are cut to one line each so that a
 * long text does not outgrow it.
 */
export const ROW_HEIGHT = 72;

export function TransactionRow({ transaction, typeName, jurisdictionCode, onPress }: TransactionRowProps) {
  const { amountCents, transactionDateTime, description } = transaction;
  const when = formatTime(transactionDateTime);
  const amount = formatAmount(amountCents, jurisdictionCode);
  const content = (
    <>
      <View className="flex-1">
        <Body size="md-bold" numberOfLines={1}>
          {typeName}
        </Body>
        {description ? (
          <Body size="sm" numberOfLines={1}>
            {description}
          </Body>
        ) : null}
        <Body size="xs" color="fg-moderate">
          {when}
        </Body>
      </View>
      <Body size="md-bold" color={amountCents > 0 ? 'status-positive' : 'fg-default'}>
        {amount}
      </Body>
      {onPress && <Icon name="icon_ui_chevron_right" size={12} color="fg-moderate" decorative />}
    </>
  );
  const look = 'flex-row items-center gap-sm border-b border-fg-minimal';
  if (!onPress) {
    return (
      <View className={look} style={{ height: ROW_HEIGHT }}>
        {content}
      </View>
    );
  }
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${typeName}, ${description ?? ''}, ${amount}, ${when}`}
      className={`vui-focus-inset ${look}`}
      style={{ height: ROW_HEIGHT }}
      onPress={() => onPress(transaction)}
    >
      {content}
    </Pressable>
  );
}
