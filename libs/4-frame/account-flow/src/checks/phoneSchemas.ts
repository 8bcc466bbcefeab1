/*
 * Builds phone checks that differ only in their message. The text goes through toUsPhoneDigits
 * before the length is judged, so a parsed form holds ten digits, not what was typed.
 */
import { z } from 'zod';
import { toUsPhoneDigits } from '../phone/usPhone';
import { INVALID_CHANGE_MOBILE_MESSAGE, INVALID_PHONE_MESSAGE } from './messages';

const phoneSchema = (message: string) =>
  z.object({
    phone: z
      .string()
      .transform(toUsPhoneDigits)
      .refine((digits) => digits.length === 10, message),
  });

export const enterChangeMobileSchema = phoneSchema(INVALID_CHANGE_MOBILE_MESSAGE);
export const requestForgotEmailSchema = phoneSchema(INVALID_PHONE_MESSAGE);

/** A whole number that belongs to nobody, for demonstrations. */
export const FORGOT_EMAIL_DEMO_PHONE_DIGITS = '1234567890';
