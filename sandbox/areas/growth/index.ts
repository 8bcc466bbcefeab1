/*
 * Identifies a new player by phone number in two steps: the first request asks for a one-time
 * code, the second checks the code and returns what is known of the owner. The kind of match that
 * `lookUpPhone` reports decides the answer, from a refusal to a full profile. The pages for
 * getting the app are registered here as well.
 */
import type { OtpRequestSchema, OtpValidationSchema } from '@varantis/registration/prove';
import type { z } from 'zod';
import type { Area } from '../../operator';
import { lookUpPhone } from '../../world/phoneOwners';
import { deskOf } from '../identity/IdentityDesk';
import { CODES } from '../identity/mfaRoutes';
import { downloadPage } from './downloadPage';
import { storePage } from './storePage';

type OtpRequest = z.input<typeof OtpRequestSchema>;
type OtpValidation = z.input<typeof OtpValidationSchema>;

const BRAND = '/regions/:country/locations/:state/brands/:brand';
const GROWTH = `${BRAND}/gw/growth`;

const WRONG = 20;
const TOO_MANY = 50;
const EXPIRED = 60;

/**
 * Keeps the first character and the last two: "jordan" becomes "j•••an".
 */
const mask = (text: string) => `${text.slice(0, 1)}•••${text.slice(-2)}`;

/** The identity of a new player by their phone number. */
export const area: Area = {
  name: 'growth',
  routes(app, { world }) {
    const desk = deskOf(world);
    // Reduces a number to its last ten digits, so that "+1 555 555 0100" and "5555550100" share
    // one challenge.
    const ownerOf = (phoneNumber: string) => `growth:${phoneNumber.replace(/\D/g, '').slice(-10)}`;

    app.post(`${GROWTH}/v1/prove-prefill/otp-request`, async (c) => {
      const { phoneNumber } = await c.req.json<{ phoneNumber: string }>();
      const found = lookUpPhone(phoneNumber, c.req.param('state'));
      if (found.kind === 'refused') return c.json({ errorCode: found.code } satisfies OtpRequest);
      // No challenge from the desk means that no further code is sent, which the app is told as
      // TOO_MANY.
      const isSent = desk.challenge(ownerOf(phoneNumber)) !== undefined;
      return c.json((isSent ? {} : { errorCode: TOO_MANY }) satisfies OtpRequest);
    });

    app.get('/sites/get-the-app/download', downloadPage);
    app.get('/sites/play-store/', storePage);

    app.post(`${GROWTH}/v2/prove-prefill/otp-validate`, async (c) => {
      const { phoneNumber, password } = await c.req.json<{ phoneNumber: string; password: string }>();
      // The code is compared with a fixed one, whatever was requested before. Two other fixed
      // codes bring out the expired and the too-many refusal, and the rest count as WRONG.
      if (password !== CODES.right) {
        const code = { [CODES.expired]: EXPIRED, [CODES.tooMany]: TOO_MANY }[password] ?? WRONG;
        return c.json({ errors: [{ code, message: 'The code was refused' }] } satisfies OtpValidation, 422);
      }
      const found = lookUpPhone(phoneNumber, c.req.param('state'));
      if (found.kind === 'empty' || found.kind === 'refused') {
        return c.json({ validatedUserProfile: null } satisfies OtpValidation);
      }
      // `home` is whatever remains of the owner, so a field added there ends up in the address
      // below.
      const { firstName, lastName, last4, ...home } = found.owner;
      if (found.kind === 'duplicate') {
        return c.json({
          isDuplicate: true,
          email: [`${mask(firstName.toLowerCase())}@sandbox.test`],
          phone: `(•••) •••-${phoneNumber.slice(-4)}`,
        } satisfies OtpValidation);
      }
      // Only a complete match brings the address and `last4`. Otherwise `false` is spread, which
      // adds nothing, and the profile has just the names.
      const isWhole = found.kind === 'complete';
      return c.json({
        validatedUserProfile: { firstName, lastName, ...(isWhole && { addresses: [home], last4 }) },
      } satisfies OtpValidation);
    });
  },
};
