import type { BetStatus } from '@varantis/betslip-data/bets';
import { useMarketStatSubscription } from '@varantis/core-data-stream/sportsbook';
import { useValue } from '@varantis/state';
import { ProgressBar } from '@varantis/ui/ProgressBar';

/** The line stands here, so that a player who passes it still moves the bar. */
const THRESHOLD_PERCENT = 80;

export const computeProgressPercent = (stat: number, line: number): number =>
  line === 0 ? 0 : Math.round((stat / line) * THRESHOLD_PERCENT * 10) / 10;

/** While the bet is open, nothing is won or lost. */
export function getProgressBarStatus(selectionType: string, line: number, stat: number, settled: boolean) {
  if (!settled || stat === line) return 'default';
  return stat > line === (selectionType === 'over') ? 'positive' : 'negative';
}

interface MarketStatTrackerProps {
  marketLine?: number | null;
  marketId?: string | null;
  selectionId?: string | null;
  selectionType?: string | null;
  result?: BetStatus | null;
}

function toNumber(text: unknown): number | undefined {
  const value = Number.parseFloat(String(text));
  return Number.isNaN(value) ? undefined : value;
}

/** How far a player is from the line of an over or under bet on them. */
export function MarketStatTracker({
  marketLine,
  marketId,
  selectionId,
  selectionType,
  result,
}: MarketStatTrackerProps) {
  const isOverUnder = selectionType === 'over' || selectionType === 'under';
  const stats = useValue(useMarketStatSubscription(marketId, selectionId, isOverUnder));
  const stat = toNumber(stats?.marketStat);
  const line = marketLine ?? toNumber(stats?.altTargetLine);
  if (!isOverUnder || stat === undefined || line === undefined) return null;
  return (
    <ProgressBar
      size="sm"
      percent={computeProgressPercent(stat, line)}
      status={getProgressBarStatus(selectionType, line, stat, Boolean(result) && result !== 'open')}
      marker={String(stat)}
      thresholds={[
        {
          startAtPercent: THRESHOLD_PERCENT,
          color: selectionType === 'over' ? 'fg-primary' : 'status-negative',
          colorType: 'subtle',
          label: String(line),
          labelPosition: 'bottom',
        },
      ]}
    />
  );
}
