/*
 * Puts one parlay together: header, stake, messages, boost, left-out selections and flex switch in
 * a padded block, then the legs from edge to edge. ParlayCard looks the parlay up by id and mounts
 * Card only when there is one, so all parts below can count on a parlay. They derive what they
 * show from that one object and keep no state here; the legs go by id to LegRow, which reads them
 * itself.
 */
import { isSGP, isSuperParlay } from '@varantis/betslip-data';
import { deriveBonusEligibility } from '@varantis/betslip-data/bonuses';
import { amountText } from '@varantis/betslip-data/math';
import type { ParlayModel } from '@varantis/betslip-data/store';
import { View } from 'react-native';
import { FlexParlaySection } from '../flex/FlexParlaySection';
import { useParlay, useStraight } from '../numpad/bets';
import { boostFields } from '../numpad/boostFields';
import { StandardInputRow } from '../numpad/StandardInputRow';
import { ParlayErrorMessage } from '../selection/BetErrors';
import { CombinationErrorsView } from './CombinationErrorsView';
import { LegRow } from './LegRow';
import { LegSections } from './LegSections';
import { ParlayEscalator } from './ParlayEscalator';
import { ParlayHeader } from './ParlayHeader';
import { includedIds, parlayTitle } from './parlayRules';

function StakeRow({ parlay }: { parlay: ParlayModel }) {
  // A parlay without a `bettable` flag counts as bettable, and one without `isSuspended` as not
  // suspended.
  const { flex, bettable = true, isSuspended = false } = parlay;
  const isFlex = flex?.enabled === true;
  // A locked wager closes both fields, a locked win only the second one.
  const { isWagerLocked, isWinLocked } = deriveBonusEligibility(parlay, 0, 'parlay');
  // Suspension alone does not close the fields. A parlay with `bettable` false is closed, but with
  // `isSuspended` true as well it stays open to typing, unless a bonus locks it.
  const isClosed = !bettable && !isSuspended;
  return (
    <StandardInputRow
      bet={{ betType: 'parlay', id: parlay.id }}
      betName={parlayTitle(parlay)}
      wager={{ value: parlay.userEnteredWagerString, disabled: isClosed || isWagerLocked }}
      toWin={{
        // With flex on it is what all picks together win; fewer win less.
        label: isFlex ? 'Max Win' : 'To Win',
        isAccented: isFlex,
        isLoading: isFlex && (!flex.price || !flex.bettable || isSuspended),
        value: parlay.userEnteredWinString || amountText(parlay.payout),
        disabled: isClosed || isWagerLocked || isWinLocked,
        ...boostFields(parlay),
      }}
    />
  );
}

/**
 * A super parlay needs headings between its legs, the others are one plain list.
 */
function Legs({ parlay }: { parlay: ParlayModel }) {
  if (isSuperParlay(parlay)) return <LegSections parlay={parlay} />;
  const ids = includedIds(parlay);
  // The legs of a same-game parlay share one event and one price, both shown in the header. Legs
  // of other parlays show both, but with flex on they lose the price and keep the event.
  const hasOwn = !isSGP(parlay);
  return (
    <View>
      {ids.map((id, index) => (
        <LegRow
          key={id}
          selectionId={id}
          hasEvent={hasOwn}
          hasPrice={hasOwn && !parlay.flex?.enabled}
          isLast={index === ids.length - 1}
        />
      ))}
    </View>
  );
}

function Card({ parlay }: { parlay: ParlayModel }) {
  // The event of the first included leg. It is passed on for parlays of several events too;
  // ParlayHeader shows it for same-game parlays only.
  const event = useStraight(includedIds(parlay)[0] ?? '');
  // `errorMessage` is shown only with `hasError` or an `errorStatus`, and not when it equals the
  // description of the left-out selections, which would put the same sentence on the card twice.
  const { flex, combinationErrorViewModel, errorMessage } = parlay;
  // The list of the selections that are left out has a title, which may say the same.
  const hasOwnMessage = errorMessage !== combinationErrorViewModel?.description;
  return (
    <View className="overflow-hidden rounded-md bg-bg-layer-one">
      <View className="gap-xs p-sm">
        <ParlayHeader parlay={parlay} event={event} />
        <StakeRow parlay={parlay} />
        <ParlayErrorMessage
          status={parlay.errorStatus}
          message={hasOwnMessage && (parlay.hasError || parlay.errorStatus) ? errorMessage : undefined}
        />
        <ParlayEscalator parlay={parlay} />
        {combinationErrorViewModel ? <CombinationErrorsView viewModel={combinationErrorViewModel} /> : null}
        {flex ? <FlexParlaySection parlay={parlay} flex={flex} /> : null}
      </View>
      <Legs parlay={parlay} />
    </View>
  );
}

/** One parlay with its legs and its stake. For one render after a removal there may be no parlay any more. */
export function ParlayCard({ parlayId }: { parlayId: string }) {
  const parlay = useParlay(parlayId);
  return parlay ? <Card parlay={parlay} /> : null;
}
