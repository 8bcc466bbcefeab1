import { getSettings } from '@varantis/core-buildtime-config';
import { fetchChecked, fetchWithTimeout } from '@varantis/core-networking';
import { z } from 'zod';

/** How long a player waits for a list that only saves them typing. */
const LIMIT_MS = 5000;

/** The service tells of its own failures in place of the first item, with a status of 200. */
const failure = z.object({ Error: z.union([z.string(), z.number()]) });

const suggestion = z.object({ Id: z.string(), Type: z.string(), Text: z.string(), Description: z.string() });
const address = z.object({
  Line1: z.string(),
  City: z.string(),
  /** Both forms of a region's name hold its code in some countries. */
  Province: z.string(),
  ProvinceCode: z.string(),
  PostalCode: z.string(),
  POBoxNumber: z.string().nullish(),
});

export const FindResponseSchema = z.object({ Items: z.array(z.union([suggestion, failure])) });
export const RetrieveResponseSchema = z.object({ Items: z.array(z.union([address, failure])) });

export type AddressSuggestion = z.infer<typeof suggestion>;
export type RetrievedAddress = z.infer<typeof address>;
export type AddressCountry = 'US' | 'CA';

const isErrorItem = (item: object): item is z.infer<typeof failure> => 'Error' in item;

async function ask<Item extends object>(
  path: string,
  query: Record<string, string>,
  schema: z.ZodType<{ Items: (Item | z.infer<typeof failure>)[] }>,
): Promise<Item[]> {
  const { addressLookupApiRoot, newLoqateApiKey } = getSettings();
  const url = `${addressLookupApiRoot}${path}?${new URLSearchParams({ Key: newLoqateApiKey, ...query })}`;
  const answer = await fetchChecked(() => fetchWithTimeout(url, { timeoutMs: LIMIT_MS }), schema);
  if (answer.kind !== 'ok') throw answer.error;
  return answer.data.Items.map((item) => {
    if (isErrorItem(item)) throw new Error(`The address look-up answered with error ${item.Error}`);
    return item;
  });
}

/** What a typed text may mean. Some suggestions hold further ones, such as the flats of a house: ask again with their id. */
export const findAddresses = (text: string, country: AddressCountry, container = ''): Promise<AddressSuggestion[]> =>
  ask(
    '/Capture/Interactive/Find/v1.10/json3.ws',
    { Text: text, Countries: country, Limit: '6', ...(container && { Container: container }) },
    FindResponseSchema,
  );

export async function retrieveAddress(id: string): Promise<RetrievedAddress> {
  const [found] = await ask('/Capture/Interactive/Retrieve/v1.20/json3.ws', { Id: id }, RetrieveResponseSchema);
  if (!found) throw new Error('The address look-up no longer knows the address');
  return found;
}
