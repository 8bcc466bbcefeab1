/*
 * Runs the builders and the display helpers together on small entries in the service's shape. Most
 * cases pass a single entry through build and read the finished method from the front of its
 * result. The tables cover restrictions, both kinds of limit banner, titles and icons. The region
 * matters throughout: "pa" brings quota regulations into play and "co" a daily deposit one, while
 * "ms" shows the wording without a quota regulation.
 */
import type { MethodQuota, PaymentMethod, PaymentOption } from '../api/schemas';
import { buildCashierMethods } from './buildCashierMethods';
import { getRequiresAmount, hasVarantisCashierSupport } from './catalogue';
import { buildDailyDepositBanners } from './dailyDepositBanners';
import { getCashierMethodDisplayInfo, getCashierMethodIcon } from './display';

/**
 * Has no pmDetails, so the kind of card is unknown until a case supplies them.
 */
const saved = (more: Partial<PaymentOption> = {}): PaymentOption => ({
  id: 'upo-1',
  paymentMethod: 'Cards',
  upoName: 'Everyday',
  hiddenReasons: [],
  ...more,
});
/**
 * The boolean isPrepaid makes the card's kind count as known. The details are spread after it, so
 * a case can pass undefined to take that away again.
 */
const card = (details: object, more: Partial<PaymentOption> = {}) =>
  saved({ pmDetails: { brand: 'Visa', number: '**** 4242', isPrepaid: false, ...details }, ...more });
/**
 * Nothing here derives allowed from used and max, so a case for a used-up quota has to set it to
 * false itself.
 */
const quota = (used: number, max: number, more: Partial<MethodQuota> = {}): MethodQuota => ({
  used,
  max,
  allowed: true,
  availableAt: null,
  ...more,
});

/**
 * The field that names the method decides the list: "method" for an offered entry, "paymentMethod"
 * for a saved one. Offered methods lead the result, whatever the order of the entries.
 */
function build(entries: (PaymentMethod | PaymentOption)[], regionCode = 'pa') {
  const {
    available,
    saved: savedMethods,
    quotaBannerMessage,
  } = buildCashierMethods({
    methods: entries.filter((entry): entry is PaymentMethod => 'method' in entry),
    savedMethods: entries.filter((entry): entry is PaymentOption => 'paymentMethod' in entry),
    regionCode,
  });
  return { methods: [...available, ...savedMethods], quotaBannerMessage };
}

const PA = 'Pennsylvania regulations allow the use of up to';

// Some rows only make sense as a pair. The credit card with isPrepaid false falls under the brand
// policy, while the same card with isPrepaid undefined stays clickable. Likewise a
// reauthentication notice gives way to an expiry or a quota and is shown only when it stands
// alone.
it.each<[string, PaymentMethod | PaymentOption, string, object]>([
  [
    'the first reason that is no mere notice',
    saved({ hiddenReasons: ['reauthenticate', 'Expired'] }),
    'pa',
    { severity: 'blocked', badge: { text: 'Expired' } },
  ],
  [
    'a suspended wallet, which is not shown',
    saved({ hiddenReasons: ['ppsuspended'] }),
    'ms',
    { severity: 'hidden', clickable: false, message: null },
  ],
  ['an unknown reason', saved({ hiddenReasons: ['mystery'] }), 'ms', { severity: 'blocked', clickable: false }],
  [
    'a quota before a notice',
    saved({ hiddenReasons: ['reauthenticate'], methodQuota: quota(0, 3) }),
    'pa',
    { severity: 'info', message: `${PA} 3 debit cards within 72 hours.` },
  ],
  [
    'a notice by itself',
    saved({ hiddenReasons: ['reauthenticate'] }),
    'ms',
    { severity: 'info', clickable: true, message: 'This method needs to be reauthenticated' },
  ],
  [
    'a credit card',
    card({ kind: 'CREDIT' }, { restricted: ['credit'] }),
    'ms',
    { source: 'brand_policy', formBannerMessage: null },
  ],
  [
    'a card that does not say what it is',
    card({ kind: 'CREDIT', isPrepaid: undefined }, { restricted: ['credit'] }),
    'ms',
    { severity: 'info', clickable: true },
  ],
  [
    'a gift card, which is prepaid too',
    card({ isGiftCard: true, isPrepaid: true }, { restricted: ['gift', 'prepaid'] }),
    'pa',
    { message: 'Pennsylvania does not allow gift cards for online gambling' },
  ],
  [
    'the last card of a window',
    { method: 'Cards', methodQuota: quota(1, 2) },
    'pa',
    {
      severity: 'warning',
      clickable: true,
      message: `After the use of this debit card, you will need to wait to add more. ${PA} 2 Debit Cards and Bank Accounts within 72 hours.`,
    },
  ],
  [
    'the last card where nothing is regulated',
    { method: 'Cards', methodQuota: quota(1, 2) },
    'ms',
    { message: 'After the use of this debit card, you will need to wait to add more.' },
  ],
  [
    'a used-up quota',
    { method: 'Online Banking', methodQuota: quota(2, 2, { allowed: false }) },
    'ms',
    { severity: 'blocked', message: 'This payment method is currently unavailable' },
  ],
  [
    'new cards of some kinds',
    { method: 'Cards', restricted: ['gift', 'prepaid'] },
    'pa',
    {
      severity: 'info',
      clickable: true,
      formBannerMessage: 'Pennsylvania does not allow gift or prepaid cards for online gambling.',
    },
  ],
])('restricts %s', (_what, entry, regionCode, expected) => {
  // Compares just the fields that a row names, so a row is no proof of the rest of its
  // restriction.
  expect(build([entry], regionCode).methods[0]!.restriction).toMatchObject(expected);
});

it('offers a second card or bank account, but only one account of any other kind', () => {
  const kinds = ['Cards', 'Online Banking', 'PayPal'];
  // Each kind is offered and saved at once, which makes six methods. The three offered ones come
  // first, and the slice below leaves out the saved ones.
  const { methods } = build(kinds.flatMap((kind) => [{ method: kind }, saved({ paymentMethod: kind })]));
  expect(methods.slice(0, 3).map(({ restriction }) => restriction.message)).toEqual([
    null,
    null,
    'Only one PayPal account can be linked at one time.',
  ]);
});

it('tells of a quota above the list only when it names the day on which it ends', () => {
  // The quota is used up in every call, 3 of 3; only the date on which it ends varies.
  const used = (availableAt?: string) => ({
    method: 'Cards',
    methodQuota: quota(3, 3, { allowed: false, availableAt }),
  });
  expect(build([used()]).quotaBannerMessage).toBeNull();
  expect(build([used('2026-03-06T20:05:00Z')]).quotaBannerMessage).toBe(
    'Pennsylvania regulations restrict the use of a maximum of 3 Debit Cards and Bank Accounts within 72 hours.',
  );
  // The date alone is not enough: this region has no quota regulation to quote.
  expect(build([used('2026-03-06T20:05:00Z')], 'ms').quotaBannerMessage).toBeNull();
});

// The rows walk towards a limit of 3: nothing at first, then a count, then a warning for the last
// deposit. The final row goes past the limit, and must read the same as reaching it.
it.each([
  [0, 3, undefined, false],
  [1, 3, 'Deposit 2 of 3 today', false],
  [2, 3, 'Deposit 3 of 3 Today - Your Last One', false],
  [4, 3, "You've Used all 3 Deposits for Today", true],
])('after %i of %i deposits a day says %p', (today, limit, title, dailyLimitReached) => {
  const banners = buildDailyDepositBanners({ today, limit }, 'co');
  expect([banners.formBanner?.title, banners.dailyLimitReached]).toEqual([title, dailyLimitReached]);
  // The notice above the list doesn't depend on today's count, so it's expected in every row, even
  // where the form has no banner.
  expect(banners.methodListBanner?.body).toMatch(/^As of August 12, 2026, Colorado regulations limit/);
});

// The card without a number falls back on upoName, hence "Visa Everyday". "Moon Pay" and "ACH
// e-Check" end up with the same type, and their rows make sure that the unknown one still keeps
// its own name and the wallet icon.
it.each<[PaymentMethod | PaymentOption, string, string, string]>([
  [card({ kind: 'DEBIT' }), 'Visa **4242', 'Debit Card', 'brand_cc_visa_color'],
  [card({ isGiftCard: true }), 'Visa **4242', 'Gift Card', 'brand_cc_visa_color'],
  [card({ number: null, isPrepaid: undefined }), 'Visa Everyday', 'Card', 'brand_cc_visa_color'],
  [
    saved({ paymentMethod: 'PayPal', upoName: 'vera@sandbox.test' }),
    'vera@sandbox.test',
    'PayPal',
    'brand_cc_paypal_color_1',
  ],
  [{ method: 'Cards', restricted: ['credit', 'gift'] }, 'Debit Card', '', 'brand_cc_mastercard_visa_color'],
  [{ method: 'Cards', restricted: ['gift'] }, 'Debit/Credit Card', '', 'brand_cc_mastercard_visa_color'],
  [{ method: 'Moon Pay' }, 'Moon Pay', '', 'icon_ui_wallet'],
  [{ method: 'WireTransfer' }, 'Wire Transfer', '', 'brand_cc_wire_transfer_color'],
  [{ method: 'ACH e-Check' }, 'ACH e-Check', '', 'brand_cc_vip_preferred_color'],
])('shows %j as %p, %p', (entry, name, subtitle, icon) => {
  const method = build([entry], 'ms').methods[0]!;
  expect([getCashierMethodDisplayInfo(method), getCashierMethodIcon(method)]).toEqual([{ name, subtitle }, icon]);
});

it('leaves names that it does not know to the hosted cashier, with an amount', () => {
  // The first differs from a catalogue name only in its case, and the second is a property that
  // plain objects inherit; both must count as unknown. The third is in the catalogue, but marked
  // as hosted.
  for (const paymentMethodName of ['cards', 'toString', 'Interac E-Transfer']) {
    expect([hasVarantisCashierSupport({ paymentMethodName }), getRequiresAmount({ paymentMethodName })]).toEqual([
      false,
      true,
    ]);
  }
});
