/*
 * Offers the map apps found for the focused venue as rows in a sheet, and hands the destination to
 * the one pressed. The destination comes from the shared tetheredReg$ state, so it must be set
 * there before the sheet opens. The hook has three results: null while the apps are being looked
 * up, an empty list, or the apps.
 */
import { useValue } from '@varantis/state';
import { Badge } from '@varantis/ui/Badge';
import { ListRow } from '@varantis/ui/ListRow';
import { Loading } from '@varantis/ui/Loading';
import { Heading } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { getAvailableMapApps, openInMapApp, type MapApp, type MapAppId } from './mapApps';
import { useIsBeaconFlow } from './places';
import { tetheredReg$, tetheredRegActions, type Position } from './tetheredReg';

/** Nothing while the device is asked which apps it has. */
function useAvailableMapApps(destination: Position | null): MapApp[] | null {
  // The apps are kept with the key of the place they were asked for, so an answer for an earlier
  // destination can be told apart while rendering.
  const [found, setFound] = useState<{ key: string; apps: MapApp[] } | null>(null);
  const { lat, lng } = destination ?? {};
  // For lat 40.5 and lng -74 the key is "40.5,-74". Without a destination it is
  // "undefined,undefined", which is never stored because the effect returns early.
  const key = `${lat},${lng}`;
  useEffect(() => {
    if (lat === undefined || lng === undefined) return undefined;
    // The cleanup sets this when the coordinates change or the sheet's component unmounts, and a
    // late answer is then dropped.
    let isOver = false;
    void getAvailableMapApps({ lat, lng }).then((apps) => !isOver && setFound({ key: `${lat},${lng}`, apps }));
    return () => {
      isOver = true;
    };
  }, [lat, lng]);
  if (!destination) return [];
  // After a change from venue A to venue B, found still holds A's key until B's answer is in.
  // Returning null in between shows the spinner and not A's apps.
  return found?.key === key ? found.apps : null;
}

/**
 * Directions are opened from the list, so closing leads back there and not to the plain map.
 */
const close = () => tetheredRegActions.setView('mapAndLocationsList');

/** The way to the venue chosen last, in another app. */
export function ExternalMapAppsList({ open }: { open: boolean }) {
  const destination = useValue(tetheredReg$.focusedLocationOnMap);
  const apps = useAvailableMapApps(destination);
  const isBeaconFlow = useIsBeaconFlow();
  // The sheet closes after the other app has been asked to open. An id of null comes from the
  // 'Open in browser' row, which appears when there is a destination but no app was found.
  const go = async (id: MapAppId | null) => {
    if (destination) await openInMapApp(id, destination);
    close();
  };
  const row = (label: string, testID: string, id: MapAppId | null) => (
    <ListRow
      key={testID}
      label={label}
      testID={testID}
      icon={{ name: 'icon_ui_chevron_right', size: 16 }}
      onPress={() => void go(id)}
    />
  );
  return (
    <SheetOverlay
      open={open}
      accessibilityLabel="Get Directions to the Book"
      onOpenChange={(isOpen) => !isOpen && close()}
    >
      <View className="w-full gap-md pb-sm" testID="tethered-external-map-apps-list">
        <Heading
          size="md-bold"
          role="heading"
          aria-level={2}
          className="text-center"
          testID="tethered-external-map-apps-title"
        >
          Get Directions to the Book
        </Heading>
        <View className="items-center">
          <Badge
            type="minimal"
            status="info"
            shape="square"
            className="self-center"
            icon="icon_ui_info"
            testID="tethered-external-map-apps-badge"
            text={
              isBeaconFlow
                ? 'Once you arrive, come back to the app to check-in'
                : 'Once you arrive, please speak to an agent at the front desk'
            }
          />
        </View>
        {apps === null ? (
          <Loading size="md" type="spinner" />
        ) : (
          <View>
            {apps.map(({ id, label }) => row(label, `tethered-external-map-${id}`, id))}
            {destination && apps.length === 0 ? row('Open in browser', 'tethered-external-map-fallback', null) : null}
          </View>
        )}
      </View>
    </SheetOverlay>
  );
}
