import type { ComponentType } from 'react';
import { Text, View } from 'react-native';
import type { BareTextProps, BareViewProps } from './types';

/**
 * A `View` for what a list draws by the hundred: it only lays out. In a browser it is not positioned,
 * so give it `relative` if it holds an `absolute` child or has to cover an earlier sibling.
 */
export const BareView = View as ComponentType<BareViewProps>;

/** A `Text` of the same kind. Its classes give it its type and colour, and it stands in no other text. */
export const BareText = (props: BareTextProps) => <Text allowFontScaling={false} {...props} />;
