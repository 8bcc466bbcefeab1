/*
 * Draws the drawer in which a quick pick is edited, with a page that lists the legs and a page
 * with the markets for one leg. `selectedLegIndex` decides the page, and the title, header, footer
 * and body follow it. The pick shown is the edited one, or the original until a draft is applied.
 * `useEditLeg` supplies the markets, the draft's odds and the apply and retry actions; the other
 * changes go through `dispatch`.
 */
import { removePipes } from '@varantis/sportsbook-shared/api';
import { FINDABILITY_SCREENS, type FindabilityScreen } from '@varantis/sportsbook-shared/findability';
import { formatPrice, type QuickPickCard, type QuickPickCardLeg } from '@varantis/sportsbook-shared/quickPicks';
import { TrackingSection, type PageTrackingDetails, type QuickPickSection } from '@varantis/sportsbook-shared/tracking';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Drawer } from '@varantis/ui/Drawer';
import { Icon } from '@varantis/ui/Icon';
import { Pressable } from '@varantis/ui/Pressable';
import { useWithTeams } from '@varantis/ui/sbk/Teams';
import { StatusMessage } from '@varantis/ui/StatusMessage';
import { useVUITheme } from '@varantis/ui/theme';
import { Body } from '@varantis/ui/Typography';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { selectedSelectionIds$ } from '../presses/selectedState';
import { useOnQuickPickClicked } from '../presses/usePresses';
import { EditLegContent } from './EditLegContent';
import type { EditDispatch, EditQuickPickState, PickLookups } from './editState';
import { getLineByMarketSortForQuickPick, resolveLegIconBullet } from './legDisplay';
import { useEditLeg } from './useEditLeg';

/** Where the card stands whose "Edit" was pressed. */
export interface PickPlace {
  position: number | undefined;
  context: QuickPickSection;
  pageTrackingDetails: PageTrackingDetails;
}

export interface EditQuickPickSheetProps {
  state: EditQuickPickState;
  dispatch: EditDispatch;
  original: QuickPickCard;
  place: PickPlace;
}

/**
 * Keyed by plain strings, so a section that is not listed gives undefined, and the sheet then
 * reports 'home'.
 */
const SCREEN_OF_SECTION: Record<string, FindabilityScreen | undefined> = {
  [TrackingSection.EVENT]: FINDABILITY_SCREENS.EVENT_DETAIL,
  [TrackingSection.SPORT]: FINDABILITY_SCREENS.SPORT,
  [TrackingSection.COMPETITION]: FINDABILITY_SCREENS.COMPETITION,
  [TrackingSection.QUICK_PICKS_HUB]: FINDABILITY_SCREENS.PARLAY_HUB,
};

/**
 * One fixed format for old and new odds, because `Odds` compares them as text to decide whether to
 * strike the old one out.
 */
const priceText = (price: QuickPickCard['priceDto']) => formatPrice(price, 'american');

/** An offered leg comes with its whole text and a picture; a replaced one has only its selection's name. */
function describeLeg(leg: QuickPickCardLeg, offered: QuickPickCardLeg | undefined, lookups: PickLookups) {
  const event = lookups.eventMap[leg.eventId];
  const eventName = removePipes(event?.name);
  // Compares the selections, not the history: a leg that was changed and then set back to its
  // offered selection is no longer marked as edited.
  if (offered?.selectionId === leg.selectionId) {
    return { text: removePipes(offered.selectionDisplayName), eventName, icon: offered.legIcon, isEdited: false };
  }
  const market = lookups.marketMap[leg.marketId];
  const selection = lookups.selectionMap[leg.selectionId];
  // Needs both records; without them the text does without a line.
  const line = market && selection && getLineByMarketSortForQuickPick(market, selection);
  // Empty parts are filtered out, so no stray space or dot remains. A selection "Away" with the
  // line "-3.5" in a market "Spread" reads "Away -3.5 · Spread", and without a line "Away ·
  // Spread".
  const bet = [leg.selectionDisplayName, line].filter(Boolean).join(' ');
  return {
    text: removePipes([bet, market?.name].filter(Boolean).join(' · ')),
    eventName,
    icon: {
      type: 'team',
      team: removePipes(selection?.name),
      sportId: event?.sportId,
      competitionType: event?.competitionType,
      competitionName: event?.competitionName,
    },
    isEdited: true,
  };
}

/**
 * Without `onEdit` the row is disabled and loses its chevron. The sheet leaves it out for a leg
 * that has no `dataPath`.
 */
function LegRow({ leg, onEdit }: { leg: ReturnType<typeof describeLeg>; onEdit: (() => void) | undefined }) {
  const { mode } = useVUITheme();
  const bullet = useWithTeams(() => resolveLegIconBullet(leg.icon, mode));
  return (
    <Pressable
      role="button"
      accessibilityLabel={`Edit ${leg.text}`}
      disabled={!onEdit}
      onPress={onEdit}
      className="vui-focus-inset min-h-[60px] flex-row items-center gap-sm border-b border-border-subtle px-md py-xs active:opacity-80"
    >
      <View aria-hidden className="w-7 items-center">
        {bullet}
      </View>
      <View className="flex-1">
        <Body size="md-bold">{leg.text}</Body>
        <Body size="sm" color="fg-moderate" numberOfLines={1}>
          {leg.eventName}
        </Body>
      </View>
      {leg.isEdited && (
        <Body size="sm-bold" color="fg-primary">
          Edited
        </Body>
      )}
      {onEdit && <Icon name="icon_ui_chevron_right" size={16} color="fg-moderate" decorative />}
    </Pressable>
  );
}

function Footer({ status, children }: { status: ReactNode; children: ReactNode }) {
  // The status area has a minimum height, so the buttons below do not jump when a short message
  // takes the place of the odds.
  return (
    <View className="gap-xs px-md pt-xs pb-sm">
      <View className="min-h-10 justify-center">{status}</View>
      <View className="flex-row gap-xs">{children}</View>
    </View>
  );
}

/**
 * Passing the same text as `price` and `was` shows a single price with nothing struck out.
 */
function Odds({ label, price, was }: { label: string; price: string; was: string }) {
  return (
    <View role="status" className="flex-row items-baseline gap-xs">
      <Body color="fg-moderate" className="flex-1">
        {label}
      </Body>
      {was !== price && (
        <Body color="fg-moderate" className="line-through" accessibilityLabel={`was ${was}`}>
          {was}
        </Body>
      )}
      <Body size="lg-bold" testID="edit-quick-pick-price">
        {price}
      </Body>
    </View>
  );
}

function DraftStatus({ editing, price }: { editing: ReturnType<typeof useEditLeg>; price: string }) {
  if (!editing.isChanged) return <Odds label="Current odds" price={price} was={price} />;
  if (editing.detailsLoading) return <StatusMessage status="pending" text="Getting the new odds…" />;
  // Must come before the next check: `useBetDetailsForLeg` sets `draftNotCombinable` for a failed
  // request as well, and the player would be told that the legs don't fit when only the request
  // failed.
  if (editing.pricingFailed) return <StatusMessage status="negative" text="We couldn't get odds for this change." />;
  if (editing.draftNotCombinable) {
    return <StatusMessage status="negative" text="This selection can't be combined with the other legs." />;
  }
  // The old price is that of the pick as it stands, earlier edits included. If a pick offered at
  // +250 was edited to +300 and the draft gives +400, this shows +400 with +300 struck out, while
  // the pick's page compares +300 with +250.
  return <Odds label="New odds" price={priceText(editing.draftPrice)} was={price} />;
}

/** One drawer for both pages, so that it stays up while the player goes from the pick to a leg and back. */
export function EditQuickPickSheet({ state, dispatch, original, place }: EditQuickPickSheetProps) {
  const { position, context, pageTrackingDetails } = place;
  const editing = useEditLeg(state, dispatch, SCREEN_OF_SECTION[pageTrackingDetails.section] ?? 'home');
  const pick = state.edited ?? original;
  const price = priceText(pick.priceDto);
  // Legs are matched with the offered ones by index. That holds because applying a draft replaces
  // a leg in place and never adds, removes or moves one.
  const legs = pick.legs.map((leg, index) => describeLeg(leg, original.legs[index], state.sportsbook));
  const isEdited = legs.some((leg) => leg.isEdited);

  // The price text is passed anew because an edited card still carries the original's `price`;
  // only its `priceDto` is up to date.
  const press = useOnQuickPickClicked({ ...pick, price }, position, context, pageTrackingDetails, isEdited, true);
  // True only when each leg of the pick shown is selected, so replacing one leg with an unselected
  // one turns the button back to "Add to Betslip".
  const isOnBetslip = useValue(() => pick.legs.every((leg) => selectedSelectionIds$.get().has(leg.selectionId)));
  const close = () => dispatch({ type: 'CLOSE' });

  // Compares with null because 0 is the index of the first leg. An index without a leg gives
  // undefined, which shows the pick's page.
  const shownLeg = state.selectedLegIndex === null ? undefined : legs[state.selectedLegIndex];
  const { mdg, isChanged, pricingFailed } = editing;
  // Only a failed request offers "Try Again". A draft that can't be combined has no price, so it
  // keeps "Apply" disabled instead.
  const canRetry = isChanged && pricingFailed;

  // Both footers have the same two buttons in the same places: the focus stays when the page changes.
  const [second, first] = shownLeg
    ? [
        { text: 'Back', onPress: () => dispatch({ type: 'BACK_TO_EDIT_QP' }) },
        canRetry
          ? { text: 'Try Again', onPress: () => editing.retry() }
          : { text: 'Apply', onPress: editing.apply, disabled: !isChanged || !editing.draftPrice },
      ]
    : [
        { text: 'Reset', onPress: () => dispatch({ type: 'RESET' }), disabled: !state.edited },
        {
          text: isOnBetslip ? 'Remove from Betslip' : 'Add to Betslip',
          // Closing clears the edit state, but `press` and `pick` belong to this render, so the
          // legs that are handed over are still the edited ones.
          onPress: () => {
            close();
            press(pick.legs);
          },
        },
      ];

  // The drawer is open for as long as it is mounted. CLOSE clears `state.original`, and the host
  // then stops rendering the sheet.
  return (
    <Drawer
      open
      showClose
      onClose={close}
      title={shownLeg ? 'Edit Leg' : 'Edit Quick Pick'}
      header={
        <Body color="fg-moderate" numberOfLines={1} className="px-md pb-xs">
          {shownLeg ? shownLeg.eventName : original.title}
        </Body>
      }
      headerDivider
      footerDivider={Boolean(shownLeg)}
      testID="edit-quick-pick"
      footer={
        <Footer
          status={
            shownLeg ? (
              <DraftStatus editing={editing} price={price} />
            ) : (
              <Odds label={`${legs.length}-Leg Parlay`} price={price} was={priceText(original.priceDto)} />
            )
          }
        >
          <View className="flex-1">
            <Button type="secondary" fluid {...second} />
          </View>
          <View className="flex-[2]">
            <Button fluid {...first} />
          </View>
        </Footer>
      }
    >
      {shownLeg ? (
        <EditLegContent
          mdgData={mdg.data}
          mdgIsLoading={mdg.isLoading}
          mdgIsError={mdg.isError}
          mdgIsSuccess={mdg.isSuccess}
          selectionsInSgp={editing.selectionsInSgp}
          currentSelectionId={editing.currentSelectionId}
          dispatch={dispatch}
          onRetry={() => void mdg.refetch()}
        />
      ) : (
        legs.map((leg, index) => (
          <LegRow
            key={pick.legs[index]!.selectionId}
            leg={leg}
            onEdit={
              pick.legs[index]!.dataPath ? () => dispatch({ type: 'SELECT_LEG_FOR_EDIT', payload: index }) : undefined
            }
          />
        ))
      )}
    </Drawer>
  );
}
