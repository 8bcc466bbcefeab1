/*
 * Answers address searches, address lookups and e-mail checks in the vendor's shape, a list under
 * `Items`. Addresses are left to `find` and `retrieve`, where the id of a suggestion leads to the
 * next call; e-mail addresses are judged here by their domain alone. A failure is an item with an
 * `Error` code in an ordinary 200 answer.
 */
import type { FindResponseSchema, RetrieveResponseSchema } from '@varantis/account-flow/address';
import type { EmailValidationSchema } from '@varantis/registration/validation';
import type { z } from 'zod';
import type { Area } from '../../operator';
import { find, retrieve } from './places';

/** The vendor that completes postal addresses and judges e-mail addresses. */
export const area: Area = {
  name: 'addresses',
  routes(app) {
    app.get('/addresses/Capture/Interactive/Find/v1.10/json3.ws', (c) => {
      const { Text = '', Countries = 'US', Container = '', Limit = '10' } = c.req.query();
      // Any non-empty key will do. Query values are text, hence the conversion of the limit.
      const items = c.req.query('Key') ? find(Text, Countries, Container, Number(Limit)) : [{ Error: '2' }];
      return c.json({ Items: items } satisfies z.input<typeof FindResponseSchema>);
    });
    app.get('/addresses/Capture/Interactive/Retrieve/v1.20/json3.ws', (c) => {
      const found = retrieve(c.req.query('Id') ?? '');
      return c.json({ Items: [found ?? { Error: '1001' }] } satisfies z.input<typeof RetrieveResponseSchema>);
    });

    app.get('/addresses/EmailValidation/Interactive/Validate/v2.00/json6.ws', (c) => {
      const [, domain = ''] = (c.req.query('Email') ?? '').toLowerCase().split('@');
      return c.json({
        Items: [
          {
            ResponseCode: domain === 'nowhere.test' ? 'Invalid' : 'Valid',
            IsDisposableOrTemporary: domain === 'throwaway.test',
            Risk: domain === 'risky.test' ? 'High' : 'Low',
          },
        ],
      } satisfies z.input<typeof EmailValidationSchema>);
    });
  },
};
