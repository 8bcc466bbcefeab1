/*
 * Posts a location packet to the player account service and returns what it says of a venue's
 * beacon. A request goes from the class to `getTetheredRegistrationDetails`, which builds the URL,
 * sends the packet as plain text and checks the answer against a schema. Whatever fails in there
 * is logged and thrown as one error type, with a message from `describeFailure`. Until `setLogger`
 * is called, `voidLogger` gets the log entries.
 */
import { regionPamBaseUrl, type PamRegion } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, pathSegment, ResponseNotOKError } from '@varantis/core-networking';
import { z } from 'zod';
import { buildCoreMonitoringLogger, loggerFor, voidLogger, type Logger } from '../monitoring/logger';
import { GeoComplianceError } from '../store/errors';

const TetheredRegistrationDetailsSchema = z.object({
  revShareCode: z.string(),
  location: z.string(),
  beaconZone: z.string(),
});
/**
 * Unnamed fields are kept. `details` may be null but not absent, so "{}" is refused and isn't
 * taken for "no beacon".
 */
const TetheredRegistrationResponseSchema = z.looseObject({
  playerId: z.string(),
  universe: z.string(),
  /** Null: the device is at no venue's beacon. */
  details: TetheredRegistrationDetailsSchema.nullable(),
});
const TetheredServiceErrorBodySchema = z.object({ code: z.string(), message: z.string() });

export type TetheredRegistrationResponse = z.infer<typeof TetheredRegistrationResponseSchema>;

interface TetheredRegistrationRequest {
  universe: string;
  playerId: string;
  /** From a check with the reason "LOCATION_CHECK_IN". */
  geoComplyPacket: string;
}

/**
 * The cause is fixed, so `causeOf` gives "NETWORK_UNREACHABLE" for a 403 or a misshapen answer as
 * well.
 */
class TetheredRegistrationServiceError extends GeoComplianceError {
  override name = 'TetheredRegistrationServiceError';

  constructor(message: string, cause?: unknown) {
    super('NETWORK_UNREACHABLE', message, cause);
  }
}

async function describeFailure(error: unknown): Promise<string> {
  if (!(error instanceof ResponseNotOKError)) return 'Failed to get tethered registration details';
  const summary = `Tethered registration failed (${error.response.status})`;
  // Stays in the message if the body can't be read at all.
  let text = '<unreadable body>';
  try {
    // Reading a clone leaves the body of the original response unread for whoever gets the error
    // as `cause`.
    text = await error.response.clone().text();
    const { code, message } = TetheredServiceErrorBodySchema.parse(JSON.parse(text));
    return `${summary}: code ${code} message: ${message}`;
  } catch {
    // Reached for a body that isn't JSON or lacks a string `code` or `message`; `text` already
    // holds it by then. An empty body with status 502 gives just "Tethered registration failed
    // (502)".
    return text ? `${summary}: ${text.slice(0, 200)}` : summary;
  }
}

/** Asks whether a packet was made inside a retail venue. */
async function getTetheredRegistrationDetails(
  { universe, playerId, geoComplyPacket }: TetheredRegistrationRequest,
  { baseUrl, logger = voidLogger }: { baseUrl: string; logger?: Logger },
): Promise<TetheredRegistrationResponse> {
  logger.info('Requesting tethered registration details');
  try {
    // Each part is escaped by itself, so the player ID "10/01" becomes "10%2F01" and adds no path
    // level.
    const player = `${pathSegment(universe)}/${pathSegment(playerId)}`;
    const url = `${baseUrl}/geocomply-tethered-registration/1/${player}/registration-details`;
    const response = await ApiGatewayClient.post(url, geoComplyPacket, { 'Content-Type': 'text/plain' });
    const body = TetheredRegistrationResponseSchema.safeParse(await response.json());
    // Thrown inside the `try`, so the `catch` below logs it too.
    if (!body.success) throw new TetheredRegistrationServiceError('Invalid tethered registration response', body.error);
    logger.info(body.data.details ? 'Beacon detected at retail location' : 'No beacon detected');
    return body.data;
  } catch (failure) {
    // An error of this type passes unchanged; wrapping it again would replace "Invalid tethered
    // registration response" with the general message.
    const error =
      failure instanceof TetheredRegistrationServiceError
        ? failure
        : new TetheredRegistrationServiceError(await describeFailure(failure), failure);
    logger.error(error);
    throw error;
  }
}

export class PamTetheredRegistrationService {
  private logger = voidLogger;

  constructor(private readonly baseUrl: string) {}

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  getRegistrationDetails(request: TetheredRegistrationRequest): Promise<TetheredRegistrationResponse> {
    return getTetheredRegistrationDetails(request, { baseUrl: this.baseUrl, logger: this.logger });
  }
}

export function createTetheredRegistrationService({ region }: { region: PamRegion }): PamTetheredRegistrationService {
  const service = new PamTetheredRegistrationService(regionPamBaseUrl(region));
  service.setLogger(loggerFor('TetheredRegistration', buildCoreMonitoringLogger('sportsbook')));
  return service;
}
