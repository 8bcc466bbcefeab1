import { createEventContext, DOMAIN, monitoring } from '@varantis/core-monitoring';

/** Converts the items of a response. One that can't be converted is reported and costs only itself. */
export function convertEach<Item, View>(
  items: readonly Item[] | null | undefined,
  what: string,
  convert: (item: Item) => View,
): View[] {
  return (Array.isArray(items) ? items : []).flatMap((item: Item, index) => {
    try {
      return [convert(item)];
    } catch (error) {
      monitoring.captureError(error as Error, {
        domain: DOMAIN.FINDABILITY,
        metric: 'query.broken_item',
        context: createEventContext({ what, index }),
      });
      return [];
    }
  });
}
