import { View } from 'react-native';
import { Divider } from '../../parts/LineItem';
import { StatusBanner } from '../../parts/StatusBanner';

interface FieldErrorProps {
  message?: string | null;
  testID?: string;
  align?: 'left' | 'center';
  /** A line below it. */
  separator?: boolean;
}

/** What is wrong with a field, read out at once. */
export function FieldError({ message, testID, align, separator }: FieldErrorProps) {
  if (!message) return null;
  return (
    <View accessibilityLiveRegion="assertive" aria-live="assertive" className="w-full gap-xs">
      <StatusBanner type="error" variant="plain" size="sm" message={message} testID={testID} align={align} />
      {separator ? <Divider /> : null}
    </View>
  );
}
