import { Skeleton } from '@varantis/ui/Skeleton';
import { View } from 'react-native';
import type { OutageKind } from './outageConfig';
import { OutageFrame } from './OutageFrame';
import { OutageTitle } from './OutageTitle';
import type { OutageStyle } from './splashOutageConfig';

/** The lines that the message is about to fill. */
export const OutageLoading = ({ kind, style }: { kind: OutageKind; style: OutageStyle }) => (
  <OutageFrame style={style}>
    <OutageTitle kind={kind} style={style} />
    <View className="w-full items-center gap-xs" aria-busy aria-label="Loading">
      {(['100%', '86%', '94%', '60%'] as const).map((width) => (
        <Skeleton key={width} width={width} height={28} rounded="md" />
      ))}
    </View>
  </OutageFrame>
);
