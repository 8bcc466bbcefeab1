/*
 * Names the kind of outage in a pill that is the page's level-one header. `OutageLoading` and
 * `OutageView` both put it first, so it already stands there before the message arrives.
 */
import { Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';
import type { OutageKind } from './outageConfig';
import { outageTitles } from './outageTexts';
import type { OutageStyle } from './splashOutageConfig';

export const OutageTitle = ({ kind, style }: { kind: OutageKind; style: OutageStyle }) => (
  <View className="mb-md rounded-full border px-md py-2xs" style={{ borderColor: style.messageColor }}>
    <Heading size="xs-bold" color={style.bodyTextColor} accessibilityRole="header" aria-level={1}>
      {outageTitles[kind]}
    </Heading>
  </View>
);
