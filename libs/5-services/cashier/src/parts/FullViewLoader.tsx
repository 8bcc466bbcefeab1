import { Loading } from '@varantis/ui/Loading';
import { View, type ViewProps } from 'react-native';

/** Dims all that its parent shows, and takes the touches. */
export const FullViewLoader = (props: ViewProps) => (
  <View
    accessible
    role="progressbar"
    accessibilityLabel="Loading cashier"
    {...props}
    className="absolute inset-0 z-50 items-center justify-center bg-neutrals-black/50"
  >
    <Loading size="xl" />
  </View>
);
