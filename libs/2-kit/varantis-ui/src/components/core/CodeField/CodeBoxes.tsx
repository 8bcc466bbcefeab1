import { View } from 'react-native';
import { Typography } from '../Typography/Typography';
import { CodeFieldStyles } from './CodeFieldStyles';

interface CodeBoxesProps {
  code: string;
  length: number;
  /** The marked digits while the field has the focus; start and end are equal for a caret. */
  marked?: { start: number; end: number };
  error: boolean;
}

/** What the text box holds, a digit in each box. Screen readers read the text box itself. */
export const CodeBoxes = ({ code, length, marked, error }: CodeBoxesProps) => {
  const isRange = marked !== undefined && marked.end > marked.start;
  const next = Math.min(code.length, length - 1);
  return (
    <View
      className={CodeFieldStyles().boxes()}
      aria-hidden
      importantForAccessibility="no-hide-descendants"
      pointerEvents="none"
    >
      {Array.from({ length }, (_, index) => {
        const isActive = marked ? (isRange ? index >= marked.start && index < marked.end : index === next) : false;
        const classes = CodeFieldStyles({ isActive, error });
        return (
          <View key={index} className={classes.box()}>
            {code[index] ? (
              <Typography variant="heading" size="md-bold">
                {code[index]}
              </Typography>
            ) : isActive ? (
              <View className={classes.caret()} />
            ) : null}
          </View>
        );
      })}
    </View>
  );
};
