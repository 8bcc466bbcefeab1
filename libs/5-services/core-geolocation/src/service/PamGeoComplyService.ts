/*
 * Fetches a licence and submits a packet, checking each answer against a schema before it is
 * returned. Failures of both calls go through one path, which logs them and then throws either the
 * back-end's own explanation or the original error. A refused location is no failure:
 * validatePacket returns it as a result, so callers must look at its success flag as well as catch
 * errors.
 */
import { ApiGatewayClient, ResponseNotOKError } from '@varantis/core-networking';
import type { z } from 'zod';
import { voidLogger, type Logger } from '../monitoring/logger';
import type { ValidationResult } from '../store/types';
import { acceptedLocationSchema, errorBodySchema, licenseSchema, rejectedLocationSchema } from './schemas';
import type { License } from './schemas';

interface ApiConfig {
  baseUrl: string;
  pathPrefix?: string;
}

/** No `GeoComplianceError` on purpose: a back-end that explains itself is not "check your connection". */
export class GeoComplyServiceError extends Error {
  override name = 'GeoComplyServiceError';
  override readonly cause: unknown;

  constructor(message: string, cause?: unknown) {
    super(message);
    this.cause = cause;
  }
}

const createGeoComplyApi = ({ baseUrl, pathPrefix = '/geocomply' }: ApiConfig) => ({
  requestLicense: (forceRefresh = false) =>
    ApiGatewayClient.get(`${baseUrl}${pathPrefix}/license${forceRefresh ? '?forceRefresh=' : ''}`),
  validatePacket: (packet: string) => ApiGatewayClient.post(`${baseUrl}${pathPrefix}/transaction`, packet),
});

/**
 * Gives undefined for an error without a response, a body that is not JSON and one that doesn't
 * fit the schema, so it never hides the original error behind one of its own.
 */
async function bodyOf<Body>(error: unknown, schema: z.ZodType<Body>): Promise<Body | undefined> {
  if (!(error instanceof ResponseNotOKError)) return undefined;
  try {
    // A response body can be read only once. The clone leaves the original unread, as a 409 may be
    // read twice: first as a rejection, then as an error body.
    return schema.parse(await error.response.clone().json());
  } catch {
    return undefined;
  }
}

async function handleGeoComplyServiceError(error: unknown): Promise<never> {
  const body = await bodyOf(error, errorBodySchema);
  // Without a readable explanation the original error goes on unchanged, so callers can still tell
  // a failed response from other errors.
  throw body ? new GeoComplyServiceError(`Service error: code ${body.code} message: ${body.message}`, error) : error;
}

/** The back-end's two calls of a location check. It never retries: the adapter does. */
export class PamGeoComplyService {
  private readonly api: ReturnType<typeof createGeoComplyApi>;
  private logger = voidLogger;

  /**
   * A plain string is taken as the base URL and gets the default path prefix.
   */
  constructor(config: string | ApiConfig) {
    this.api = createGeoComplyApi(typeof config === 'string' ? { baseUrl: config } : config);
  }

  setLogger(logger: Logger): void {
    this.logger = logger;
  }

  async requestLicense({ forceRefresh = false } = {}): Promise<License> {
    this.logger.info(`Requesting license (forceRefresh: ${forceRefresh})`);
    try {
      const license = licenseSchema.safeParse(await (await this.api.requestLicense(forceRefresh)).json());
      // Thrown inside the try on purpose: the catch below logs it, and as it carries no response,
      // the caller receives this same error.
      if (!license.success) throw new GeoComplyServiceError('Invalid license returned from API', license.error);
      this.logger.info('License received successfully');
      return license.data;
    } catch (error) {
      return this.fail('Failed to request license', error);
    }
  }

  async validatePacket({ packet }: { packet: string }): Promise<ValidationResult> {
    this.logger.info('Validating packet with service');
    try {
      const verdict = acceptedLocationSchema.safeParse(await (await this.api.validatePacket(packet)).json());
      if (!verdict.success) throw new GeoComplyServiceError('Invalid packet validation result from API', verdict.error);
      this.logger.info('Packet validated successfully');
      return { success: true, data: verdict.data };
    } catch (error) {
      // Only a 409 whose body fits the rejection schema counts as a verdict on the location. A 409
      // with another body, or any other status, goes to fail and ends in a throw.
      const isConflict = error instanceof ResponseNotOKError && error.response.status === 409;
      const rejection = isConflict ? await bodyOf(error, rejectedLocationSchema) : undefined;
      if (!rejection) return this.fail('Failed to validate packet', error);
      this.logger.info('Packet validation failed');
      return { success: false, data: rejection };
    }
  }

  /**
   * Never returns normally. The callers still write return, so that their own promise rejects with
   * the error thrown here.
   */
  private fail(message: string, error: unknown): Promise<never> {
    // The message given here appears only in the log. What the caller receives is decided by
    // handleGeoComplyServiceError from the unwrapped error.
    this.logger.error(error instanceof GeoComplyServiceError ? error : new GeoComplyServiceError(message, error));
    return handleGeoComplyServiceError(error);
  }
}
