/*
 * Tells how many withdrawals are pending and what they add up to, with a button to the list. Count
 * and total come from the same query data, and the flagged wrapper at the end decides whether the
 * banner is rendered at all.
 */
import { useVrnPamCashierPendingWithdrawalsMyAccountFlag } from '@varantis/feature-flags';
import { Body } from '@varantis/ui/Body';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { cx } from '@varantis/ui/styling';
import { View } from 'react-native';
import { PendingWithdrawalHooks } from './PendingWithdrawalHooks';

const { useQueryData, useParsedTotalAmount, useOpenPendingWithdrawalsList } = PendingWithdrawalHooks;

/** How much of the player's money is on its way, and the way to it. */
export function PendingWithdrawalsBanner({ className }: { className?: string }) {
  // Data not read yet counts as 0, so the banner stays away until there is something to show.
  const count = useQueryData()?.length ?? 0;
  const total = useParsedTotalAmount();
  const openList = useOpenPendingWithdrawalsList();
  // Has to come after the hooks above, which React needs called in the same order in every render.
  if (count === 0) return null;
  // Amounts of 1000 and -550 cents give '2 Pending Withdrawals' and a total of 1550 cents.
  const title = count === 1 ? '1 Pending Withdrawal' : `${count} Pending Withdrawals`;
  const lead = count === 1 ? 'You have a pending withdrawal for' : 'You have pending withdrawals totaling';
  const body = total ? `${lead} ${total}` : null;
  return (
    <View
      testID="pending-withdrawals-banner"
      className={cx(
        'w-full flex-row items-center gap-xs rounded-md border border-status-informational bg-status-informational-minimal p-sm',
        className,
      )}
    >
      {/* The button beside it has to stay in reach, so only the texts are spoken as one. */}
      <View
        accessible
        accessibilityRole="summary"
        accessibilityLabel={body ? `${title}. ${body}` : title}
        className="flex-1 flex-row items-start gap-xs"
      >
        <Icon name="icon_ui_info" size={20} color="status-informational" decorative />
        <View className="flex-1 gap-2xs">
          <Body size="md-bold" color="status-informational">
            {title}
          </Body>
          {body ? (
            <Body size="sm" color="fg-subtle">
              {body}
            </Body>
          ) : null}
        </View>
      </View>
      <Button
        type="tertiary"
        size="xs"
        text="View"
        accessibilityLabel="View pending withdrawals"
        hitSlop={12}
        onPress={openList}
      />
    </View>
  );
}

/**
 * The flag is asked in every render; the banner's own hooks run only while it is on.
 */
export const FeatureFlaggedPendingWithdrawalsBanner = (props: { className?: string }) =>
  useVrnPamCashierPendingWithdrawalsMyAccountFlag() ? <PendingWithdrawalsBanner {...props} /> : null;
