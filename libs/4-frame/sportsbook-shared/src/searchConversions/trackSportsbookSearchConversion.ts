import { monitoring } from '@varantis/core-monitoring';
import { ApiGatewayClient } from '@varantis/core-networking';
import { getFlag } from '@varantis/feature-flags';
import { buildSearchEndpoint, type SearchTrackingEvent } from '../api';

/** What the player did with a search hit. The search service ranks by it. */
interface SearchConversion {
  type: SearchTrackingEvent['type'];
  objectId: string;
  queryId: string;
  position: number;
}

const eventNames: Record<SearchConversion['type'], string> = {
  addToCart: 'Add to Cart',
  purchase: 'Purchase',
  click: 'Item Clicked',
};

/** Never rejects and never tries again: a lost conversion costs the player nothing. */
export async function trackSportsbookSearchConversion(
  conversions: readonly SearchConversion[],
  jurisdictionCode: string | null | undefined,
): Promise<void> {
  if (conversions.length === 0 || !getFlag('ff_algoliaSearch')) return;
  const events = conversions.map(({ type, queryId, objectId, position }): SearchTrackingEvent => ({
    type,
    name: eventNames[type],
    queryId,
    objectIds: [objectId],
    positions: [position],
  }));
  try {
    await ApiGatewayClient.post(buildSearchEndpoint(jurisdictionCode, 'v2/inject-events'), JSON.stringify(events), {
      'Content-Type': 'application/json',
    });
  } catch (error) {
    monitoring.captureError(error as Error, { domain: 'search', metric: 'conversion_tracking_error' });
  }
}
