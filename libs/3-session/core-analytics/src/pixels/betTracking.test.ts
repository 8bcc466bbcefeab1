/*
 * Checks which bet tracking events reach the send function, with what body and jurisdiction, and
 * how the record of a pressed upsell is kept and cleared. A mock stands in for the network at the
 * dispatcher, so validation and dispatching run for real.
 */
import { jurisdiction$, resetJurisdictionForTests, setCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { playerScope } from '@varantis/platform';
import { BetTrackingEventType, safeSendBetTrackingEvent, sendBetTrackingEvent } from './betTracking';
import {
  consumePendingUpsellTracking,
  hasPendingUpsellTracking,
  setPendingUpsellTracking,
} from './pendingUpsellTracking';
import { configureSendFn } from './pixelEventDispatcher';

const item = { trackingId: 't', name: 'Parlay', time: 1, position: 0, pageContext: 'betslip' };
const request = { eventType: BetTrackingEventType.UPSELL_CLICK, domainCode: 'ms', betTrackingMetadata: [item] };
const send = jest.fn(async () => {});

beforeEach(() => {
  send.mockClear();
  // Importing betTracking has already configured the real send function, so the mock has to
  // replace it here.
  configureSendFn(send);
  setCurrentJurisdiction('ms');
});
afterAll(() => resetJurisdictionForTests());

it('sends the bets only when there are any', async () => {
  await sendBetTrackingEvent({ ...request, betIds: [] });
  // The first call names no jurisdiction and gets the current one, 'ms'; the second names 'nj',
  // which wins.
  await sendBetTrackingEvent({ ...request, betIds: ['b1'], jurisdiction: 'nj' });
  const body = { appSource: 'rn-android', domainCode: 'ms', betTrackingMetadata: [item] };
  expect(send.mock.calls).toEqual([
    ['upsell_click', body, 'ms'],
    ['upsell_click', { ...body, betIds: ['b1'] }, 'nj'],
  ]);
});

it('sends nothing without metadata or a jurisdiction', async () => {
  await sendBetTrackingEvent({ ...request, betTrackingMetadata: [] });
  jurisdiction$.jurisdictionCode.set(null);
  await sendBetTrackingEvent(request);
  expect(send).not.toHaveBeenCalled();
});

it('reports an invalid body and fails nobody', async () => {
  const report = jest.spyOn(monitoring, 'captureError').mockImplementation();
  const { pageContext: _left, ...incomplete } = item;
  // Without pageContext the schema refuses the item, so the failure comes from the parse and not
  // from sending.
  safeSendBetTrackingEvent({ ...request, betTrackingMetadata: [incomplete as typeof item] });
  // There is no promise to await, so this lets the rejection reach its handler before the check.
  await jest.advanceTimersByTimeAsync(0);
  expect(report.mock.calls[0]?.[1].metric).toBe('pixel_service.bet_tracking_failed');
});

it('holds one press on an upsell, for one bet of one player', () => {
  const record = { domainCode: 'ms', betTrackingMetadata: [item] };
  setPendingUpsellTracking({ ...record, domainCode: 'nj' });
  setPendingUpsellTracking(record);
  // The newer record has replaced the one for 'nj', and taking it empties the slot.
  expect(consumePendingUpsellTracking()).toBe(record);
  expect(consumePendingUpsellTracking()).toBeNull();
  setPendingUpsellTracking(record);
  playerScope.change();
  expect(hasPendingUpsellTracking()).toBe(false);
});
