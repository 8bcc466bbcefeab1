import { getSettings } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, pathSegment, RequestFailedError } from '@varantis/core-networking';
import { withTimeout } from '@varantis/platform';
import { configureSendFn, type SendPixelEvent } from './pixelEventDispatcher';

const LIMIT_MS = 30_000;

/** Base address of the pixel service, with its closing slash. */
function pixelServiceApiRoot(): string {
  const { pixelServiceApiRoot: root, prodOrigin } = getSettings();
  return `${(root || prodOrigin).replace(/\/+$/, '')}/`;
}

/** A request without an answer would hold back every event that waits behind it. */
const sendPixelEvent: SendPixelEvent = async (eventType, body, jurisdiction) => {
  const url = `${pixelServiceApiRoot()}pixel/${pathSegment(jurisdiction.toLowerCase())}/${pathSegment(eventType)}`;
  let isAnswered = false;
  const answer = ApiGatewayClient.post(url, JSON.stringify(body)).finally(() => {
    isAnswered = true;
  });
  try {
    await withTimeout(answer, LIMIT_MS);
  } catch (error) {
    throw isAnswered ? error : new RequestFailedError(error);
  }
};

// Whoever dispatches to the service imports this module, so the dispatcher is ready before its first event.
configureSendFn(sendPixelEvent);
