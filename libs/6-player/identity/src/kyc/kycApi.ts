import { getGlobalPamBaseUrl, requirePamJurisdictionCode } from '@varantis/core-buildtime-config';
import { getCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { KycResult } from '@varantis/core-kyc/store';
import { ApiGatewayClient, pathSegment } from '@varantis/core-networking';
import {
  Locations,
  reportJourneyError,
  reportJourneyEvent,
  trackRegistrationError,
  trackRegistrationErrorLegacy,
} from '@varantis/sign-up-journey/analytics';
import { getCachedDocuments } from '@varantis/sign-up-journey/flow';
import { buildDocumentFormData } from './documentForm';
import { getRestrictedReasonFromError, KycProhibitedError, parseKycError } from './kycErrors';
import { KycResponseSchema, ReattestationResponseSchema } from './kycSchemas';

const baseUrl = (): string =>
  `${getGlobalPamBaseUrl(requirePamJurisdictionCode(getCurrentJurisdiction()?.jurisdictionCode))}/kyc/api/v3/player`;

/** Three photographs take a while on a slow line. */
const UPLOAD = { timeoutMs: 120_000 };

const readResult = async (answer: Response): Promise<KycResult> => KycResponseSchema.parse(await answer.json()).result;

interface Call {
  metric: string;
  /** What reports name the call by: without ids. */
  endpoint: string;
  /** Reported beside the endpoint. */
  context?: Record<string, string>;
  /** A device can't be restricted, only a player. */
  isAboutDevice?: boolean;
  /** The response may repeat what the player typed, so it is kept out of reports. */
  isSecret?: boolean;
}

function reportRestriction(): void {
  const errorMessage = 'prohibited or suspended account';
  trackRegistrationError({
    errorCategory: 'system_failure',
    errorField: 'none',
    errorType: 'exclusion_list',
    errorCode: '403',
    errorMessage,
    errorLocation: Locations.KYC,
  });
  trackRegistrationErrorLegacy({
    errorLocation: Locations.PROHIBITED,
    errorCode: '403',
    errorMessage,
    errorType: 'backend',
  });
}

async function reportFailure(thrown: unknown, { metric, endpoint, context, isSecret }: Call): Promise<void> {
  const { error, isBusinessRule, httpStatusCode, responseBodySnippet } = await parseKycError(thrown);
  reportJourneyError(error, {
    metric,
    result: isBusinessRule ? 'Failed-BusinessRules' : 'Failed-UnexpectedError',
    context: { endpoint, httpStatusCode, ...(!isSecret && { responseBodySnippet }), ...context },
  });
  const errorMessage = error.message;
  trackRegistrationError({
    errorCategory: 'system_failure',
    errorField: 'none',
    errorType: 'system_error',
    errorCode: String(httpStatusCode ?? 'none'),
    errorMessage,
    errorLocation: Locations.KYC,
  });
  trackRegistrationErrorLegacy({
    errorLocation: Locations.KYC,
    errorCode: httpStatusCode,
    errorMessage,
    errorType: 'system',
  });
}

/** Throws `KycProhibitedError` when the account may not be used, and any other failure as it came. */
async function callService(call: Call, request: () => Promise<KycResult>): Promise<KycResult> {
  const { metric, endpoint, context } = call;
  try {
    const result = await request();
    reportJourneyEvent({ metric, result: 'Success', context: { endpoint, status: result.status, ...context } });
    return result;
  } catch (error) {
    const reason = call.isAboutDevice ? undefined : await getRestrictedReasonFromError(error);
    if (reason) {
      reportRestriction();
      throw new KycProhibitedError(reason);
    }
    await reportFailure(error, call);
    throw error;
  }
}

const post = async (path: string, body?: object): Promise<KycResult> =>
  readResult(await ApiGatewayClient.post(`${baseUrl()}${path}`, body && JSON.stringify(body)));

/** The player's current result. */
export const postKYC = (): Promise<KycResult> =>
  callService({ metric: 'post_status', endpoint: '/player/kyc' }, () => post('/kyc'));

export const submitSSN = (ssn: string): Promise<KycResult> =>
  callService({ metric: 'submit_ssn', endpoint: '/provide/ssn', isSecret: true }, () => post('/provide/ssn', { ssn }));

/** The chosen answer's id by the question's id. */
export const submitKbaAnswers = (answers: Record<string, string>): Promise<KycResult> =>
  callService({ metric: 'submit_kba_quiz', endpoint: '/provide/kba' }, () => post('/provide/kba', { answers }));

/** The id is that of the location check, which looks at the device as well. */
export const submitDeviceVerification = (deviceId: string): Promise<KycResult> =>
  callService({ metric: 'device_verification', endpoint: '/provide/device', isAboutDevice: true }, () =>
    post('/provide/device', { deviceId }),
  );

export const skipDeviceVerification = (): Promise<KycResult> =>
  callService({ metric: 'skip_device_verification', endpoint: '/provide/skip', isAboutDevice: true }, () =>
    post('/provide/skip'),
  );

/** At a retail venue, the location packet proves that the player is there. */
export const submitDocuments = (documentType: string, formData: FormData, geoToken?: string): Promise<KycResult> =>
  callService({ metric: 'doc_uploaded', endpoint: '/provide/docs', context: { documentType } }, async () =>
    readResult(
      await ApiGatewayClient.postFormData(
        `${baseUrl()}/provide/docs?documentType=${documentType}`,
        formData,
        geoToken ? { 'Geo-Token': geoToken } : undefined,
        UPLOAD,
      ),
    ),
  );

/** The photographs stay cached: the caller knows when they are done with. */
export async function submitCachedDocuments(): Promise<KycResult> {
  const cached = getCachedDocuments();
  if (!cached) throw new Error('submitCachedDocuments called with no cached documents');
  return submitDocuments(cached.documentType, await buildDocumentFormData(cached.documentType, cached.images));
}

const ADHOC_WIRE_TYPES: readonly string[] = ['DrivingLicense', 'IdentityCard', 'Passport'];

const toAdhocWireDocumentType = (documentType: string): string =>
  ADHOC_WIRE_TYPES.includes(documentType) ? documentType : '';

/** For a document that the operator has asked for. */
export const submitAdhocDocuments = (requestId: string, documentType: string, formData: FormData): Promise<KycResult> =>
  callService({ metric: 'ad_hoc_doc_upload', endpoint: '/provide/docs/adhoc', context: { documentType } }, async () => {
    const wireType = toAdhocWireDocumentType(documentType);
    const query = wireType && `?documentType=${wireType}`;
    const answer = await ApiGatewayClient.postFormData(
      `${baseUrl()}/provide/docs/adhoc/${pathSegment(requestId)}${query}`,
      formData,
      undefined,
      UPLOAD,
    );
    const text = await answer.text();
    return text.trim() ? KycResponseSchema.parse(JSON.parse(text)).result : postKYC();
  });

/** Confirms the player's details, with those that they changed. Some changes must be proved with a code. */
export async function postProvideReAttestation(body: object): Promise<{ challengeId?: string; result: KycResult }> {
  const answer = await ApiGatewayClient.post(`${baseUrl()}/provide/re-attestation`, JSON.stringify(body));
  const { nextStep, ...result } = ReattestationResponseSchema.parse(await answer.json()).result;
  return { challengeId: nextStep?.challenge?.id, result };
}
