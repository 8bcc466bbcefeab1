export { abandonChallenge, challenge$, ChallengeHandler, solveChallenge } from './botControl/ChallengeHandler';
export { ApiGatewayClient } from './client/ApiGatewayClient';
export { BasicClient } from './client/BasicClient';
export type { RequestOptions } from './client/CoreNetworking';
export { createFetchFromClient } from './client/createFetchFromClient';
export type { FetchFunction } from './client/createFetchFromClient';
export { fetchWithTimeout } from './client/fetchWithTimeout';
export type { HeaderMap } from './client/headers';

export { isUnanswered } from './errors/isUnanswered';
export { RequestFailedError } from './errors/RequestFailedError';
export { isNotFound, isRefused, ResponseNotOKError } from './errors/ResponseNotOKError';

export { buildGrowthUrl } from './growth/buildGrowthUrl';

export { createOutcomes } from './outcome/createOutcomes';
export type { Outcome, OutcomeCall, Outcomes } from './outcome/createOutcomes';
export { expectOwnAnswer } from './outcome/expectOwnAnswer';
export { NobodyWaitsError, sendInTurn } from './outcome/sendInTurn';

export { fetchChecked } from './service/fetchChecked';
export type { Checked } from './service/fetchChecked';
export { pathSegment } from './service/pathSegment';
export { safeParse } from './service/safeParse';
