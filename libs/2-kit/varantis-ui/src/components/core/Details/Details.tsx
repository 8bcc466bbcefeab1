import { useMappingHelper } from '../../../hooks/useMappingHelper';
import { View } from 'react-native';
import { GAP_VALUES } from '../Grid/gridMath';
import { Detail } from './Detail';
import { useDetails } from './useDetails';
import type { DetailsProps } from './useDetails';

/** A line of short facts with thin dividers between them. */
export const Details = (props: DetailsProps) => {
  const { isEmpty, processedItems, gap, className, testID, _classes } = useDetails(props)._props;
  // A recycled list cell shows another line next: its rows must be reused, not torn down.
  const { getMappingKey } = useMappingHelper();
  if (isEmpty) return null;
  return (
    <View
      testID={testID}
      className={_classes.container({ class: className })}
      style={gap && GAP_VALUES[gap] ? { columnGap: GAP_VALUES[gap] } : undefined}
    >
      {processedItems.map(({ key, ...item }, index) => (
        <Detail key={getMappingKey(key, index)} {...item} />
      ))}
    </View>
  );
};
