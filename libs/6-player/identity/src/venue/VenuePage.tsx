/*
 * Lays out the map above one changing panel and decides from the shared view which panel and which
 * sheet are shown. Buttons in the children set that view, and this component reacts, so no
 * callbacks for navigation are passed down. At most one of the four sheets is open, since each
 * waits for a different value.
 */
import { useInsets } from '@varantis/ui/Layer';
import { useValue } from '@varantis/state';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { CheckInPanel } from './CheckInPanel';
import { ExternalMapAppsList } from './ExternalMapAppsList';
import { FaqOverlay, HelpOverlay, LearnMoreOverlay } from './helpSheets';
import { LocationsPanel } from './LocationsPanel';
import { SportsbookInstructions } from './SportsbookInstructions';
import { TetheredMap } from './TetheredMap';
import { tetheredReg$, type VenueView } from './tetheredReg';
import { useVenues } from './useVenues';

/** The sheets of these open over the list. */
const LIST_VIEWS: readonly VenueView[] = ['mapAndLocationsList', 'mapAndHelp', 'mapAndFaq', 'mapAndDirections'];

/** The map of the venues with what belongs to it: instructions, list, check-in and help. */
export function VenuePage({ canCheckIn = false, children }: { canCheckIn?: boolean; children: ReactNode }) {
  // An unset view counts as 'map', which shows the instructions and the children.
  const view = useValue(tetheredReg$.view) ?? 'map';
  const { isLoading, reload } = useVenues();
  const { bottom } = useInsets();
  // Help, FAQ and directions keep the list behind their sheets. The view 'mapAndLearnMore' is left
  // out, so its sheet opens over the instructions.
  const hasList = LIST_VIEWS.includes(view);
  return (
    <View className="flex-1">
      <TetheredMap isListShown={hasList} />
      <View
        className="w-full max-w-[560px] gap-md self-center px-lg pt-lg"
        style={[{ paddingBottom: Math.max(bottom, 16) }, hasList && { flex: 2 }]}
      >
        {hasList ? (
          <LocationsPanel isLoading={isLoading} onReload={reload} />
        ) : canCheckIn && view === 'mapAndBeaconDetection' ? (
          <CheckInPanel />
        ) : (
          <>
            <SportsbookInstructions />
            {children}
          </>
        )}
      </View>
      <HelpOverlay open={view === 'mapAndHelp'} />
      <FaqOverlay open={view === 'mapAndFaq'} />
      <LearnMoreOverlay open={view === 'mapAndLearnMore'} />
      <ExternalMapAppsList open={view === 'mapAndDirections'} />
    </View>
  );
}
