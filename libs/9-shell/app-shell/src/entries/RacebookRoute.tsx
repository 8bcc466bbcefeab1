/*
 * Chooses between the races and a notice by the cool-off state. The route reads that state through
 * useValue, so a change swaps the screens while the route is open, and RacebookScreen isn't
 * rendered as long as the state is active.
 */
import { coolOffState$ } from '@varantis/betslip-data/store';
import { RacebookScreen } from '@varantis/core-geolocation/racebook';
import { ModalContentHeader, useModalShellInternal, useModalShellScreen } from '@varantis/modal-shell';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useValue } from '@varantis/state';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

function OnHold() {
  useModalShellScreen({ title: 'Racebook', size: 'account' });
  const shell = useModalShellInternal();
  // The header is part of this view's own content, so the top inset is added as padding to keep it
  // below the status bar.
  const { top } = useSafeAreaInsets();
  return (
    <View className="flex-1 bg-bg-default" style={{ paddingTop: top }}>
      <ModalContentHeader title="Racebook" onClose={() => shell?.close()} />
      <PageNotice
        icon="icon_ui_horse"
        title="You’re taking a break"
        description="Betting is on hold until your Cool Off period ends."
      />
    </View>
  );
}

/** The races are another operator's site, which knows nothing of a break that a player takes here. */
export const RacebookRoute = () => (useValue(coolOffState$.isActive) ? <OnHold /> : <RacebookScreen />);
