/*
 * Follows one bet from stored search hits to the purchase report, keeping the real conversion
 * store and replacing only the call that sends the report. The slip is filled, emptied and then
 * reported as placed, in the order that the tracking has to survive.
 */
import {
  getEventConversions,
  storeEventConversion,
  trackSportsbookSearchConversion,
} from '@varantis/sportsbook-shared/searchConversions';
import { initSearchConversionTracking } from '.';
import { betslipStore$, placeWagerStore$, type StraightModel } from '../store';

jest.mock('@varantis/sportsbook-shared/searchConversions', () => ({
  ...jest.requireActual('@varantis/sportsbook-shared/searchConversions'),
  trackSportsbookSearchConversion: jest.fn(),
}));

const hit = (objectId: string) => ({ objectId, queryId: 'q', position: 1 });
const fillSlip = (...eventIds: string[]) =>
  betslipStore$.straights.set(eventIds.map((eventId) => ({ eventId }) as StraightModel));

it('reports the hits of a placed bet once, though the betslip was emptied first', () => {
  initSearchConversionTracking();
  storeEventConversion('a', [hit('on a')]);
  storeEventConversion('removed', [hit('on removed')]);
  fillSlip('removed');
  // This fill replaces the noted ids, so 'removed' drops out. Of the rest, the repeated 'a' counts
  // once and 'not searched' has no stored hits to add.
  fillSlip('a', 'not searched', 'a');
  placeWagerStore$.placementState.set('error');
  expect(trackSportsbookSearchConversion).not.toHaveBeenCalled();

  fillSlip();
  placeWagerStore$.placementState.set('placedSuccess');
  expect(getEventConversions('a')).toEqual([]);

  // The first success emptied the noted ids and the slip is still empty, so this newer hit finds
  // no event to belong to and a second success reports nothing.
  storeEventConversion('a', [hit('later')]);
  placeWagerStore$.placementState.set('notPlacing');
  placeWagerStore$.placementState.set('placedSuccess');
  expect(jest.mocked(trackSportsbookSearchConversion).mock.calls).toEqual([
    [[{ ...hit('on a'), type: 'purchase' }], 'ms'],
  ]);
});
