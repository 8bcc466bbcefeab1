/*
 * Sends the requests for one-time codes and invitations to the growth services and checks the
 * shape of what comes back. Each call goes through `post`, which builds the URL, sends JSON and
 * parses the answer with a zod schema. The calls that send or check a code turn an HTTP refusal
 * into a value with `errors`, so their callers must look at the answer as well as catch. The two
 * calls for an invitation itself reject instead.
 */
import { ApiGatewayClient, buildGrowthUrl, ResponseNotOKError } from '@varantis/core-networking';
import { z } from 'zod';

// The growth services that know a player by their phone number, and loyalty members by their invitation.

const code = z.union([z.string(), z.number()]);
/**
 * Accepts a string, null or a missing key, so a gap in the answer does not fail the whole parse.
 */
const text = z.string().nullish();

/**
 * A code may arrive as text or number, so compare it after `Number()`.
 */
const GatewayErrorSchema = z.object({ code: code.nullish(), message: z.string().nullish() });
export type GatewayError = z.infer<typeof GatewayErrorSchema>;
const errors = z.array(GatewayErrorSchema).nullish();

const AddressSchema = z.object({
  address: text,
  extendedAddress: text,
  city: text,
  region: text,
  postalCode: text,
});
const ProfileSchema = z.object({
  firstName: text,
  lastName: text,
  addresses: z.array(AddressSchema).nullish(),
  last4: text,
});
export type ValidatedProfile = z.infer<typeof ProfileSchema>;

/**
 * A refusal can be told in two ways here: as a list in `errors`, or as a single `errorCode` within
 * an ordinary answer.
 */
export const OtpRequestSchema = z.object({ errors, errorCode: z.number().nullish(), errorMessage: text });
export const OtpValidationSchema = OtpRequestSchema.extend({
  validatedUserProfile: ProfileSchema.nullish(),
  isDuplicate: z.boolean().nullish(),
  email: z.array(z.string()).nullish(),
  phone: text,
  proveLoginToken: text,
});

export type OtpRequestAnswer = z.infer<typeof OtpRequestSchema>;

/** The number without the country's code. */
const cleanPhoneNumber = (phone: string): string => phone.replace(/^\+1/, '');

const json = { 'Content-Type': 'application/json' };

async function post<T>(path: string, body: object, schema: z.ZodType<T>, headers?: Record<string, string>): Promise<T> {
  const response = await ApiGatewayClient.post(buildGrowthUrl(path), JSON.stringify(body), headers);
  // An answer of the wrong shape throws here. That is not a `ResponseNotOKError`, so
  // `readGatewayErrors` throws it on and the call rejects.
  return schema.parse(await response.json());
}

/** A refusal is an answer like any other. Only a request without one rejects. */
async function readGatewayErrors(error: unknown): Promise<{ errors: GatewayError[] }> {
  if (!(error instanceof ResponseNotOKError)) throw error;
  // A body that is not JSON counts as null, so the status is still reported instead of a parse
  // error.
  const body = await error.response.json().catch(() => null);
  // `min(1)` turns down an empty list, which callers would otherwise read as no refusal.
  const told = z.object({ errors: z.array(GatewayErrorSchema).min(1) }).safeParse(body).data;
  // The built code is text such as 'http.503'. It becomes NaN under `Number()`, so it matches none
  // of the numeric codes that callers test for.
  return told ?? { errors: [{ message: error.message, code: `http.${error.response.status}` }] };
}

/** Sends a code to the phone. Without `errors` and `errorCode` it is on its way. */
export const requestProveOtp = ({ phoneNumber }: { phoneNumber: string }): Promise<OtpRequestAnswer> =>
  post(
    'v1/prove-prefill/otp-request',
    { origin: 'registration', phoneNumber: cleanPhoneNumber(phoneNumber) },
    OtpRequestSchema,
  ).catch(readGatewayErrors);

interface ProveValidation extends OtpRequestAnswer {
  profile?: ValidatedProfile | null;
  /** The person has an account already, which these two hint at. */
  isDuplicate?: boolean | null;
  maskedEmail?: string;
  maskedPhone?: string | null;
}

/** Checks the code, and tells who the phone belongs to. */
export async function validateProveOtp(entry: {
  phoneNumber: string;
  dob: string;
  otp: string;
}): Promise<ProveValidation> {
  const phoneNumber = cleanPhoneNumber(entry.phoneNumber);
  // The one-time code travels under the name `password`.
  const body = { origin: 'registration', phoneNumber, dob: entry.dob, password: entry.otp };
  try {
    const answer = await post('v2/prove-prefill/otp-validate', body, OtpValidationSchema, json);
    // The default applies to a missing profile, so an answer without one gives null. After a
    // refusal `profile` is undefined.
    const { validatedUserProfile = null, isDuplicate, email, phone, errorCode, errorMessage, errors: told } = answer;
    return {
      profile: validatedUserProfile,
      isDuplicate,
      maskedEmail: email?.[0],
      maskedPhone: phone,
      errorCode,
      errorMessage,
      errors: told,
    };
  } catch (error) {
    // Errors from sending and from parsing both land here, but an HTTP refusal alone becomes a
    // value.
    return readGatewayErrors(error);
  }
}

/**
 * The invitation's token stands in for the phone number, which is not sent.
 */
export const requestRewardsOtp = ({ token }: { token: string }): Promise<OtpRequestAnswer> =>
  post('v1/registration/jwt/otp-request', { token }, OtpRequestSchema).catch(readGatewayErrors);

interface RewardsValidation extends OtpRequestAnswer {
  profile?: ValidatedProfile | null;
  isDuplicate?: boolean | null;
  email?: string;
  phone?: string | null;
  proveLoginToken?: string | null;
}

export async function validateRewardsOtp(entry: { token: string; otp: string }): Promise<RewardsValidation> {
  const body = { token: entry.token, password: entry.otp };
  try {
    const answer = await post('v2/registration/jwt/otp-validate', body, OtpValidationSchema, json);
    // `rest` holds just the keys of the schema, because zod strips unknown ones. It carries
    // `errors`, `errorCode`, `phone` and `proveLoginToken` on to the caller.
    const { validatedUserProfile: profile = null, email, ...rest } = answer;
    return { ...rest, profile, email: email?.[0] };
  } catch (error) {
    return readGatewayErrors(error);
  }
}

/**
 * There is no `catch` here, so a refused invitation rejects. The product falls back to
 * 'sportsbook'.
 */
export const validateRewardsJwt = (entry: { rewardsJwt: string; product?: string }): Promise<unknown> =>
  post(
    'v4/customer/promocode/rewards/validate',
    { origin: 'registration', product: entry.product ?? 'sportsbook', rewardsJwt: entry.rewardsJwt },
    z.unknown(),
    json,
  );

export const decodeRewardsInvite = (token: string): Promise<unknown> =>
  post('v1/registration/jwt/decode', { token }, z.unknown(), json);
