import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';

// Open bets show their progress on their cards, so there is nothing to track on a page of its own.
export default function BetTrackerScreen() {
  return <ReturnTo href="/my-bets" />;
}
