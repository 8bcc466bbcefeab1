export interface ClickIds {
  fbclid: string;
  scCid: string;
}

interface AttributionParameters {
  /** The affiliate's reference. */
  ar?: string;
  promoCode?: string;
}

/** What links that opened the app have left behind. */
interface AttributionSource {
  getClickIds(): ClickIds;
  getPersistedDeeplinkParams(): Promise<AttributionParameters | null | undefined>;
}

interface OneLinkReceiver {
  handleDeepLink(result: unknown): void;
  handleConversionData(data: unknown): void;
}

const nothing: AttributionSource = {
  getClickIds: () => ({ fbclid: '', scCid: '' }),
  getPersistedDeeplinkParams: async () => null,
};
let source = nothing;
let receiver: OneLinkReceiver | null = null;
let held: ((receiver: OneLinkReceiver) => void)[] = [];

/** The deeplink library lies above this one: it hands over what it keeps about links. */
export function registerAttributionSource(next: AttributionSource | null): void {
  source = next ?? nothing;
}

export const attribution = (): AttributionSource => source;

/** Also gets what arrived before it registered: the link that installed the app comes very early. */
export function registerOneLinkReceiver(next: OneLinkReceiver | null): void {
  receiver = next;
  if (next) for (const deliver of held.splice(0)) deliver(next);
}

export function deliverOneLink(deliver: (receiver: OneLinkReceiver) => void): void {
  if (receiver) deliver(receiver);
  else held = [...held, deliver].slice(-10);
}
