import { z } from 'zod';

// Licences and packets carry all that they mean, so those in a browser's cache outlive a restart of the sandbox.

export const encode = (record: object): string => Buffer.from(JSON.stringify(record)).toString('base64url');

function decoder<Shape>(schema: z.ZodType<Shape>) {
  return (text: string): Shape | undefined => {
    try {
      return schema.parse(JSON.parse(Buffer.from(text, 'base64url').toString()));
    } catch {
      return undefined;
    }
  };
}

const product = z.enum(['sportsbook', 'racebook']);

export const readLicense = decoder(z.object({ product, expiresAt: z.number() }));
export const readPacket = decoder(z.object({ product, userId: z.string(), reason: z.string(), takenAt: z.number() }));
