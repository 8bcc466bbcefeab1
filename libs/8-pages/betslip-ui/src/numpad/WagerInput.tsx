import { Icon } from '@varantis/ui/Icon';
import { Skeleton } from '@varantis/ui/Skeleton';
import { tv } from '@varantis/ui/styling';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { AmountEntry } from './AmountEntry';
import type { WagerInputProps } from './types';

// The label line is there from the start, so that "Was $9.09" finds its place without moving anything.
const styles = tv({
  slots: {
    frame: 'min-w-0 flex-1',
    labels: 'pointer-events-none absolute inset-x-sm top-xs flex-row items-center justify-between gap-2xs',
    // Where the label and a long note leave no room, the mark falls below the line, which hides it.
    notes: 'h-4 min-w-0 shrink flex-row flex-wrap items-center justify-end gap-x-2xs overflow-hidden',
    loading: 'pointer-events-none absolute bottom-xs left-sm',
  },
});

/** One amount of a bet: typed with the numpad on the phone, and with any keyboard in a browser. */
export function WagerInput(props: WagerInputProps) {
  const { label, note, icon, isLoading, isAccented, testID } = props;
  const { frame, labels, notes, loading } = styles();
  return (
    <View className={frame()} testID={testID}>
      <AmountEntry {...props} value={isLoading ? '' : props.value} placeholder={isLoading ? '' : undefined} />
      <View className={labels()} aria-hidden>
        <Body size="xs" color={isAccented ? 'fg-primary' : 'fg-moderate'} className="shrink-0">
          {label}
        </Body>
        <View className={notes()}>
          {note ? (
            <Body size="xs" color="fg-moderate" numberOfLines={1} className="tabular-nums">
              {note}
            </Body>
          ) : null}
          {icon ? <Icon name={icon} size="xs" color="fg-primary" decorative /> : null}
        </View>
      </View>
      {isLoading ? <Skeleton width={56} height={16} className={loading()} /> : null}
    </View>
  );
}
