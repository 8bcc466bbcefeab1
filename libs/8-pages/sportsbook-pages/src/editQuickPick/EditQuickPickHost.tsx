/*
 * Connects a card's "Edit" press with a sheet that is loaded on demand. `useOnEditQuickPick`
 * tracks the click and calls the `open` function that it finds in the context; `open` stores the
 * card's place, puts the pick into the edit state and starts the import. The sheet appears once
 * its module, the place and the original pick are all there, and an overlay takes its place if the
 * module could not be had. The edit state lives here, and the sheet changes it through `dispatch`.
 */
import { DOMAIN, monitoring } from '@varantis/core-monitoring';
import { withTimeout } from '@varantis/platform';
import type { QuickPickCard } from '@varantis/sportsbook-shared/quickPicks';
import {
  trackEditQuickPickClick,
  type PageTrackingDetails,
  type QuickPickSection,
} from '@varantis/sportsbook-shared/tracking';
import { Overlay } from '@varantis/ui/Overlay';
import { useFocusEffect } from 'expo-router';
import { createContext, useCallback, useContext, useState, type ComponentType, type ReactNode } from 'react';

import type { EditQuickPickSheetProps, PickPlace } from './EditQuickPickSheet';
import { useEditQuickPick } from './editState';

const DOWNLOAD_TIMEOUT_MS = 15_000;

/**
 * Null outside a host, which is how `useOnEditQuickPick` notices that the provider is absent.
 */
const OpenEditor = createContext<((pick: QuickPickCard, place: PickPlace) => void) | null>(null);

/**
 * One edit sheet for all the cards of a screen, downloaded at the first "Edit". It stands above the cards,
 * so that an edit outlives a refetch that takes its card away.
 */
export function EditQuickPickHost({ children }: { children?: ReactNode }) {
  const [state, dispatch] = useEditQuickPick();
  const [place, setPlace] = useState<PickPlace>();
  const [download, setDownload] = useState<{ Sheet?: ComponentType<EditQuickPickSheetProps>; failed?: boolean }>({});
  const close = useCallback(() => dispatch({ type: 'CLOSE' }), [dispatch]);
  // Returns `close` as the cleanup, so it runs when the screen loses focus or unmounts, not when
  // it gains focus. Without the memoised callback the effect would run again at each render and
  // close the edit.
  useFocusEffect(useCallback(() => close, [close]));

  const open = useCallback(
    (pick: QuickPickCard, from: PickPlace) => {
      setPlace(from);
      // Keeps a sheet that has already arrived, so a second edit opens at once, and clears an
      // earlier failure, so its overlay does not show during the new attempt.
      setDownload(({ Sheet }) => ({ Sheet }));
      dispatch({ type: 'OPEN', payload: pick });
      withTimeout(loadSheet(), DOWNLOAD_TIMEOUT_MS).then(
        ({ EditQuickPickSheet }) => setDownload({ Sheet: EditQuickPickSheet }),
        (error: Error) => {
          monitoring.captureError(error, { domain: DOMAIN.BETTING, metric: 'quick_picks.editor_download_error' });
          // A failure counts only while there is no sheet from an earlier download to show.
          setDownload(({ Sheet }) => ({ Sheet, failed: !Sheet }));
        },
      );
    },
    [dispatch],
  );

  const { Sheet, failed } = download;
  return (
    <OpenEditor value={open}>
      {children}
      {Sheet && place && state.original && (
        <Sheet state={state} dispatch={dispatch} original={state.original} place={place} />
      )}
      {failed && (
        <Overlay
          open={state.isOpen}
          onOpenChange={close}
          size="sm"
          content={{
            title: 'Something Went Wrong',
            body: "We couldn't open this pick. Check your connection and try again.",
            primaryCta: 'OK',
            primaryButton: { onPress: close },
          }}
        />
      )}
    </OpenEditor>
  );
}

/**
 * A dynamic import, called only from `open`. The host's other import from that module is of types,
 * which do not load it.
 */
const loadSheet = () => import('./EditQuickPickSheet');

/** A card's `onEditClick`. Every `TabScreenContainer` has the host that it needs. */
export function useOnEditQuickPick(
  pick: QuickPickCard,
  position: number | undefined,
  context: QuickPickSection,
  pageTrackingDetails: PageTrackingDetails,
): () => void {
  const open = useContext(OpenEditor);
  return () => {
    // Thrown at the press, not at the render: a card outside the host still displays.
    if (!open) throw new Error('A quick pick can only be edited inside EditQuickPickHost');
    trackEditQuickPickClick({
      section: pageTrackingDetails.section,
      quick_pick_context: context,
      quick_pick_position: position ?? 0,
      quick_pick_name: pick.title ?? '',
      quick_pick_price: pick.price,
    });
    open(pick, { position, context, pageTrackingDetails });
  };
}
