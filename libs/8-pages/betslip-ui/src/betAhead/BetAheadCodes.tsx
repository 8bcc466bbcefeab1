/*
 * Lists the bet-ahead codes kept on the device, with the time left, the selections and a barcode
 * for those still valid. BetAheadCodes loads the stored state once and looks up the details of a
 * code in maps keyed by that code. BetAheadCode then follows the clock on its own.
 */
import { type BetAheadState, loadBetAheadState } from '@varantis/betslip-data/betAhead';
import { betAheadTimeLeft, isBetAheadExpired } from '@varantis/betslip-data/bets';
import { useNow } from '@varantis/platform';
import { Barcode } from '@varantis/ui/Barcode';
import { Body } from '@varantis/ui/Typography';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

interface BetAheadCodeProps {
  code: string;
  expiresAt: string;
  selections: readonly string[];
  barcode?: string;
}

function BetAheadCode({ code, expiresAt, selections, barcode }: BetAheadCodeProps) {
  // A missing or unreadable expiry parses to NaN, which becomes 0 here. The text itself goes on to
  // the two helpers below, which judge it against the same now, so colour, countdown and barcode
  // change together.
  const now = useNow(1000, Date.parse(expiresAt) || 0);
  const isOver = isBetAheadExpired(expiresAt, now);
  return (
    <View role="listitem" className="gap-sm rounded-md border border-border-subtle bg-bg-layer-one p-md">
      <View className="flex-row items-center justify-between gap-sm">
        <Body size="lg-bold">{code}</Body>
        <Body size="sm-bold" color={isOver ? 'status-negative' : 'fg-moderate'} className="tabular-nums">
          {betAheadTimeLeft(expiresAt, now)}
        </Body>
      </View>
      {barcode && !isOver ? (
        <View className="items-center">
          <Barcode value={barcode} height={64} maxWidth={300} accessibilityLabel={`Barcode of code ${code}`} />
        </View>
      ) : null}
      {selections.map((selection) => (
        <Body key={selection} size="sm">
          {selection}
        </Body>
      ))}
    </View>
  );
}

/** The bets that the player has prepared for a counter, where a barcode stands for the selections. */
export function BetAheadCodes() {
  // Undefined until the load is done, and the list is empty for that time.
  const [kept, setKept] = useState<BetAheadState>();
  // The void matters: React takes what an effect returns for its cleanup, and a promise is none.
  useEffect(() => void loadBetAheadState().then(setKept), []);
  return (
    <View role="list" className="gap-sm">
      {kept?.codes.map((code) => (
        <BetAheadCode
          key={code}
          code={code}
          expiresAt={kept.codeExpiry[code] ?? ''}
          selections={kept.codeSelections[code] ?? []}
          barcode={kept.barcodes[code]}
        />
      ))}
    </View>
  );
}
