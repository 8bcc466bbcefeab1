import { useInsets } from '@varantis/ui/Layer';
import { ScrollView } from 'react-native';
import type { NeedHelpFrameProps } from './frameTypes';

const SPACE = 32;

/** The phone presents the whole route as a sheet. On a small one, half the screen is not enough for all rows. */
export function NeedHelpFrame({ children }: NeedHelpFrameProps) {
  const { bottom } = useInsets();
  return (
    <ScrollView
      className="flex-1 bg-bg-default"
      contentContainerClassName="grow px-lg"
      contentContainerStyle={{ paddingTop: SPACE, paddingBottom: SPACE + bottom }}
    >
      {children}
    </ScrollView>
  );
}
