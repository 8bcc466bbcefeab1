/*
 * Puts a fresh token, and in some environments an access code, on each request and sends it within
 * a deadline. The constructor readies the token provider and sets up the response handlers, one
 * for a token that is no longer accepted and one for a puzzle. Those handlers work with the same
 * provider that supplies the tokens, so a renewal there affects the requests that follow.
 */
import { getRuntimeEnv, getSettings } from '@varantis/core-buildtime-config';
import monitoring, { createEventContext, DOMAIN } from '@varantis/core-monitoring';
import { BaseFetchAdapter } from '../client/BaseFetchAdapter';
import { RequestDeadline, type TimedRequestInit } from '../client/fetchWithTimeout';
import { toHeaderMap, type HeaderMap } from '../client/headers';
import type { ResponseHandler } from '../client/ResponseCondition';
import { AwsWafTokenError } from '../errors/AwsWafTokenError';
import { getAwsWafConfig, type AwsWafConfig } from './awsWafConfig';
import { ChallengeHandler } from './ChallengeHandler';
import { PuzzleChallengeResponseHandler, TokenInvalidResponseHandler } from './responseHandlers';
import { awsWafTokenProvider, type AwsWafTokenProvider } from './tokenProvider';

/** The environments whose gateway only lets in apps that know its access code. */
const GUARDED_ENVIRONMENTS = ['internalprod', 'prod', 'uat'];

/** The innermost adapter: shows the gateway that a person is using the app, and sends the request. */
export class AwsWafFetchAdapter extends BaseFetchAdapter {
  protected readonly responseHandlers: readonly ResponseHandler[];

  constructor(
    config: AwsWafConfig = getAwsWafConfig(),
    private readonly tokens: AwsWafTokenProvider = awsWafTokenProvider,
  ) {
    super();
    this.responseHandlers = [
      new TokenInvalidResponseHandler(() => tokens.renew?.()),
      new PuzzleChallengeResponseHandler(new ChallengeHandler(config, tokens)),
    ];
    tokens.init(config.scriptUrl.replace('/challenge.js', ''), config.domainList[0] ?? '');
    // Errors of the provider arrive as events, apart from the request that suffers from them, so
    // they are reported here.
    tokens.addListener('onTokenError', ({ message, code }) =>
      monitoring.captureError(new AwsWafTokenError(message), {
        domain: DOMAIN.APP_SECURITY,
        metric: 'aws_waf.token_error',
        context: createEventContext({ errorCode: code, source: 'native_waf_sdk' }),
      }),
    );
  }

  performFetch(
    url: RequestInfo | URL,
    init?: TimedRequestInit,
    deadline = new RequestDeadline(init),
  ): Promise<Response> {
    // The headers go along as a function, so the token is fetched as part of the timed sending and
    // not ahead of it.
    return deadline.send(url, init, () => this.buildHeaders(init));
  }

  private async buildHeaders(init?: RequestInit): Promise<HeaderMap> {
    const headers: HeaderMap = {};
    // With names in lower case, the token and access code set below replace any that the caller
    // sent, however it wrote them.
    for (const [name, value] of Object.entries(toHeaderMap(init?.headers))) headers[name.toLowerCase()] = value;
    const token = await this.tokens.getToken();
    // Thrown while the headers are being built, so a request without a token never leaves.
    if (!token) throw new AwsWafTokenError('Failed to retrieve WAF token - cannot proceed with request');
    headers['x-aws-waf-token'] = token;
    // The list is in lower case, hence the conversion: "Prod" matches as well.
    if (GUARDED_ENVIRONMENTS.includes(getRuntimeEnv().toLowerCase())) {
      headers['x-qtl-sportsbook-app-env'] = getSettings().appEnvAccessCode;
    }
    return headers;
  }
}
