/*
 * Renders the options as a column of tappable rows, with a divider under each but the last. A tap
 * writes the option's value into the form field; values also serve as React keys and test ids, so
 * they must be unique within a list.
 */
import type { Option } from '@varantis/sign-up-journey/details';
import type { FieldId } from '@varantis/sign-up-journey/flow';
import { ListRow } from '@varantis/ui/ListRow';
import { View } from 'react-native';
import { setFieldValue } from '../fields/setFieldValue';

interface SelectionFieldProps {
  id: FieldId;
  options: readonly Option[];
  testIDPrefix: string;
  onSelect?: (value: string) => void;
}

/** One tap answers the question. Coming back, the player finds nothing marked and may answer anew. */
export const SelectionField = ({ id, options, testIDPrefix, onSelect }: SelectionFieldProps) => (
  <View>
    {options.map(({ label, value }, index) => (
      <ListRow
        key={value}
        label={label}
        testID={`${testIDPrefix}-${value}`}
        icon={{ name: 'icon_ui_chevron-right', size: 16 }}
        showDivider={index < options.length - 1}
        onPress={() => {
          // The answer is stored before `onSelect` runs, so a caller that moves the flow on does
          // so after the write.
          setFieldValue(id, value);
          onSelect?.(value);
        }}
      />
    ))}
  </View>
);
