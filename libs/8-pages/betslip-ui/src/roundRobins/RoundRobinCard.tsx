/*
 * One round robin type as a card, with its name, number of bets, total cost, price, stake inputs
 * and error. The bet is looked up by type, and the same type identifies it to the price column and
 * the inputs.
 */
import { centsToCurrencyString, dollarsToPennies } from '@varantis/betslip-data/math';
import { betslipStore$ } from '@varantis/betslip-data/store';
import { useValue } from '@varantis/state';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { useRoundRobin } from '../numpad/bets';
import { StandardInputRow } from '../numpad/StandardInputRow';
import { ErrorMessage } from '../selection/BetErrors';
import { PriceColumn } from '../selection/PriceColumn';

/** All combinations of so many selections: the stake is that of each one. */
export function RoundRobinCard({ type }: { type: string }) {
  // There may be no bet for this type, in which case the card draws nothing.
  const roundRobin = useRoundRobin(type);
  const currency = useValue(betslipStore$.currency);
  if (!roundRobin) return null;
  const { typeName = type, numOfLines = 1, wager, isSuspended = false, bettable = true } = roundRobin;
  // The stake applies to each line, so $2.50 on 4 lines is 250 × 4 = 1000 cents in total.
  // Multiplying in cents keeps fractions of a dollar from drifting.
  const total = centsToCurrencyString(dollarsToPennies(wager) * numOfLines, currency);
  // A suspended bet does not count as closed, so its inputs stay enabled; one that is not bettable
  // for another reason has both disabled.
  const isClosed = !bettable && !isSuspended;
  return (
    <View className="gap-xs rounded-md bg-bg-layer-one p-sm">
      <View className="flex-row justify-between gap-xs">
        <View className="min-w-0 flex-1">
          <Body size="md-bold">{typeName}</Body>
          <Body size="xs" color="fg-moderate" className="tabular-nums">
            {`${numOfLines} ${numOfLines === 1 ? 'bet' : 'bets'}${wager > 0 ? ` · Total wager ${total}` : ''}`}
          </Body>
        </View>
        <PriceColumn id={type} odds={roundRobin.odds} isSuspended={isSuspended} />
      </View>
      <StandardInputRow
        bet={{ betType: 'roundRobin', id: type }}
        betName={typeName}
        wager={{ label: 'Wager per bet', value: roundRobin.userEnteredWagerString, disabled: isClosed }}
        toWin={{ value: roundRobin.userEnteredWinString, disabled: isClosed }}
      />
      <ErrorMessage message={roundRobin.hasError ? roundRobin.errorMessage : undefined} />
    </View>
  );
}
