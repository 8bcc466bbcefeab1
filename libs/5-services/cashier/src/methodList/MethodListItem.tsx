/*
 * Draws one payment method as a pressable row, with an optional badge, note and delete button. The
 * restriction decides whether the row can be pressed and what is said about it; loading only
 * disables it for the moment and shows a spinner. getMethodLoadingId gives the list the name by
 * which it finds the loading row.
 */
import { Badge } from '@varantis/ui/Badge';
import { Body } from '@varantis/ui/Body';
import { Icon } from '@varantis/ui/Icon';
import { Loading } from '@varantis/ui/Loading';
import { Pressable } from '@varantis/ui/Pressable';
import { View } from 'react-native';
import type { CashierMethod, MethodRestriction } from '../methods/types';
import { MethodIdentity } from './MethodIdentity';

/** By which a row is known while its account is being linked. */
export const getMethodLoadingId = ({ isSaved, id, type }: CashierMethod): string => (isSaved && id ? id : type);

/**
 * The restriction comes in beside the method and is the one the row obeys; method.restriction is
 * not read here.
 */
interface MethodListItemProps {
  method: CashierMethod;
  onPress: () => void;
  onDeletePress?: () => void;
  restriction?: MethodRestriction;
  loading: boolean;
}

/** Beside the row rather than in it: a browser allows no button inside another one. */
function DeleteButton({ method, onPress }: { method: CashierMethod; onPress: () => void }) {
  return (
    <Pressable
      role="button"
      accessibilityLabel={`Remove ${method.displayName}`}
      hitSlop={4}
      className="h-11 w-11 items-center justify-center"
      onPress={onPress}
    >
      <Icon name="icon_ui_trash" size={20} color="fg-subtle" decorative />
    </Pressable>
  );
}

/**
 * Blocking and loading affect only the main press area. The delete button is a sibling, so a
 * blocked saved method can still be removed.
 */
export function MethodListItem({ method, onPress, onDeletePress, restriction, loading }: MethodListItemProps) {
  // Blocks the press, marks the row as disabled for assistive technology and hides the chevron,
  // which would promise a next step.
  const isBlocked = restriction?.severity === 'blocked';
  // An informational restriction from a quota gets no note under the row, though its badge and
  // dimming still apply.
  const isNotice = restriction?.severity === 'info' && restriction.source !== 'quota';
  // A restriction of any other severity yields null, so its message is not shown. A blocked row
  // shows its message whatever the source, quota included.
  const note = isBlocked || isNotice ? restriction?.message : null;
  // Independent of the severity: a badge may appear on a row that can still be pressed. The type
  // 'expired' is coloured as negative, any other as an alert.
  const badge = restriction?.badge;
  return (
    <View>
      <View className="flex-row items-center pr-xs">
        <Pressable
          role="button"
          accessibilityLabel={method.displayName}
          accessibilityState={{ disabled: isBlocked }}
          disabled={isBlocked || loading}
          aria-busy={loading}
          className="vui-focus-inset min-h-[60px] flex-1 flex-row items-center justify-between gap-sm px-sm py-xs active:opacity-80"
          onPress={isBlocked ? undefined : onPress}
        >
          <MethodIdentity method={method} dimmed={restriction?.dimmed} />
          <View className="flex-row items-center gap-xs">
            {badge ? (
              <Badge
                text={badge.text}
                shape="square"
                size="xs"
                type="subtle"
                status={badge.type === 'expired' ? 'negative' : 'alert'}
              />
            ) : null}
            {loading ? <Loading size="sm" /> : null}
            {!loading && !isBlocked ? (
              <Icon name="icon_ui_chevron_right" size={17} color="fg-subtle" decorative />
            ) : null}
          </View>
        </Pressable>
        {onDeletePress ? <DeleteButton method={method} onPress={onDeletePress} /> : null}
      </View>
      {note ? (
        <Body size="xs" color="fg-moderate" className="pb-sm pl-[56px] pr-sm">
          {note}
        </Body>
      ) : null}
    </View>
  );
}
