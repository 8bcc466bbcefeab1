/*
 * Turns the parameters of a registration or deposit into a validated body and dispatches it. Both
 * functions fix the time and jurisdiction, await the common body, parse the whole and hand it on;
 * a failed parse rejects and nothing is sent.
 */
import { platformNow } from '@varantis/platform';

import type { AnalyticsParameters } from '../client/types';
import { asText, buildCommonBody, jurisdictionOf } from './pixelBody';
import { dispatchPixelEvent } from './pixelEventDispatcher';
import { DepositSuccessBodySchema, RegistrationSuccessBodySchema } from './pixelSchemas';
import './sendPixelEvent';

export async function sendRegistrationSuccess(parameters: AnalyticsParameters): Promise<void> {
  // Time and state are taken before the await, so slow vendor lookups can't shift them.
  const registrationSuccessDateTime = platformNow();
  const state = jurisdictionOf(parameters);
  const { body } = await buildCommonBody(parameters);
  const checked = RegistrationSuccessBodySchema.parse({
    ...body,
    playerId: asText(parameters.playerId),
    registrationSuccessDateTime,
    state,
  });
  await dispatchPixelEvent('registration_success', checked, state);
}

export async function sendDepositSuccess(parameters: AnalyticsParameters): Promise<void> {
  const depositDateTime = platformNow();
  const jurisdiction = jurisdictionOf(parameters);
  const { body, eventId } = await buildCommonBody(parameters);
  // A missing amount or currency becomes '' and fails the parse. Only the boolean true marks a
  // first deposit; the text 'true' doesn't.
  const checked = DepositSuccessBodySchema.parse({
    ...body,
    depositDateTime,
    amount: asText(parameters.amount),
    eventId,
    jurisdiction,
    firstTimeDeposit: parameters.firstTimeDeposit === true,
    currencyCode: asText(parameters.currencyCode),
  });
  await dispatchPixelEvent('deposit_success', checked, jurisdiction);
}
