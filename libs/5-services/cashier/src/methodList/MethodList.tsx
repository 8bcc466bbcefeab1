/*
 * Renders a titled card of payment methods, with dividers between the rows. Loading comes first,
 * then the empty case, then the rows. The callbacks come from the screen, while the row that is
 * being connected is read from the store.
 */
import { Heading } from '@varantis/ui/Heading';
import { View } from 'react-native';
import type { CashierMethod } from '../methods/types';
import { useCashierStore } from '../store/useCashierStore';
import { METHOD_CARD_CLASS, METHOD_DIVIDER_CLASS } from './methodCard';
import { getMethodLoadingId, MethodListItem } from './MethodListItem';
import { MethodListSkeleton } from './MethodListSkeleton';

/**
 * Leaving out onDeletePress removes the delete button from every row; leaving out the title also
 * removes the heading's placeholder while loading.
 */
interface MethodListProps {
  title?: string;
  methods: readonly CashierMethod[];
  onMethodPress: (method: CashierMethod) => void;
  onDeletePress?: (method: CashierMethod) => void;
  isLoading: boolean;
  skeletonCount?: number;
  testID: string;
}

/** Nothing at all when there is nothing to list. */
export function MethodList(props: MethodListProps) {
  const { title, methods, onMethodPress, onDeletePress, isLoading, skeletonCount, testID } = props;
  // Compared with each row's getMethodLoadingId, so the id in the store must be formed the same
  // way or no spinner appears. The row keys add the display name, since unsaved methods of one
  // type share that id.
  const connectingId = useCashierStore(({ ui }) => ui.connectingMethodId);
  // Checked before the length, so a list still loading shows placeholders even when it has no
  // methods, and hides those it already has.
  if (isLoading) return <MethodListSkeleton count={skeletonCount} noTitle={!title} />;
  if (methods.length === 0) return null;
  return (
    <View testID={testID} className="w-full gap-xs">
      {title ? (
        <Heading size="sm-bold" role="heading" aria-level={2}>
          {title}
        </Heading>
      ) : null}
      <View className={METHOD_CARD_CLASS}>
        {methods.map((method, row) => (
          <View key={getMethodLoadingId(method) + method.displayName}>
            {row > 0 ? <View className={METHOD_DIVIDER_CLASS} /> : null}
            <MethodListItem
              method={method}
              restriction={method.restriction}
              loading={connectingId === getMethodLoadingId(method)}
              onPress={() => onMethodPress(method)}
              onDeletePress={onDeletePress && (() => onDeletePress(method))}
            />
          </View>
        ))}
      </View>
    </View>
  );
}
