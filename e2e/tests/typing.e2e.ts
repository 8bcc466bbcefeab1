/*
 * Enters awkward text into the number fields of the app and checks what then stands there, what
 * the page says it means and what reaches the back-end. Tables hold the cases, `moneyFields` knows
 * the way to each field of money, and the loop below joins them into one test per field. Within
 * such a test the cases follow one another in the same field, and only the last amount is sent.
 * The final test treats phone, ZIP code and social security number in a similar way during
 * sign-up.
 */
import type { Locator, Page } from '@playwright/test';
import type { Sandbox } from '../../sandbox/server';
import { openMyAccount } from '../support/account';
import { placeBet, placeBetButton, pressPrice, stakeField } from '../support/betslip';
import { bettingOf } from '../support/betting';
import { cashier } from '../support/cashier';
import { dollars, logIn, seen, setCash, VERA } from '../support/player';
import { enterBirthday, enterCredentials, enterDetails, goOn, NEWCOMER } from '../support/signUp';
import { EVENTS, linesOf } from '../support/sportsbook';
import { desktop, expect, test, testWith, type Visit } from '../support/test';

/** Keys that write nothing. Every other letter is typed. */
const KEYS: Record<string, string> = {
  '<': 'Backspace',
  '>': 'Delete',
  '[': 'Home',
  '→': 'ArrowRight',
  '*': 'ControlOrMeta+A',
  '^': 'ControlOrMeta+Z',
};

/**
 * Presses the keys one at a time, so that the field can rewrite its text after each of them. It
 * expects nothing of the field's former content, which is removed first.
 */
async function type(page: Page, field: Locator, keys: string): Promise<void> {
  await field.click();
  // The leading `*<` selects everything and erases it, so no case inherits from the one before.
  // For '100[>2' the keys after that write 100, go to the start, delete the 1 and write 2, which
  // leaves 200. A character without an entry in KEYS is pressed as itself.
  for (const key of `*<${keys}`) await page.keyboard.press(KEYS[key] ?? key);
}

async function expectTyped(page: Page, field: Locator, keys: string, shown: string): Promise<void> {
  await type(page, field, keys);
  // The second argument is the message of a failure: it names the keys that led to the wrong
  // value.
  await expect(field, keys).toHaveValue(shown);
}

/**
 * The text arrives in a single input event with no key presses, as it does from a clipboard. It
 * replaces the selection, so the field need not be emptied first.
 */
async function paste(page: Page, field: Locator, text: string): Promise<void> {
  await field.click();
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.insertText(text);
}

/** What is typed into any field of money, what then stands in it, and the cents that it means. */
const AMOUNTS: readonly [keys: string, shown: string, cents: number][] = [
  ['5<7', '7', 700],
  ['50*<7', '7', 700],
  ['50*x7', '7', 700],
  ['12,50', '12,50', 1250],
  ['12,50,', '12,50', 1250],
  ['12.50.0', '12.50', 1250],
  ['12..50', '12.50', 1250],
  ['12,.500', '12.50', 1250],
  ['12;50', '12.50', 1250],
  ['1.234,50', '1234,50', 123_450],
  ['05', '5', 500],
  ['100[0', '100', 10_000],
  ['100[>2', '200', 20_000],
  ['1234[>>5', '534', 53_400],
  ['123[→x4', '1,423', 142_300],
  ['12.34[→→→5', '12.34', 1234],
  ['100.00[→→→.5', '100.5', 10_050],
  ['1234<<^', '123', 12_300],
  ['0.50[→<7', '7.50', 750],
  ['0.50[>7', '7.50', 750],
  ['0.50[→7', '7.50', 750],
];
/**
 * These arrive whole, so the field has to judge the complete text. In '1.000,50 €' the point
 * groups thousands and the comma marks the cents, which gives 1000,50; '20-30' ends at the hyphen
 * and gives 20.
 */
const PASTED: typeof AMOUNTS = [
  ['0500', '500', 50_000],
  ['$1,000.50', '1,000.50', 100_050],
  ['20-30', '20', 2000],
  ['1.000,50 €', '1000,50', 100_050],
];

/**
 * What a test needs once it has reached a field. `expectTold` runs after every case and must leave
 * the field usable for the next one, while `send` runs once, at the end.
 */
interface MoneyField {
  field: Locator;
  /** The button beside it, or what comes behind it, names the amount. */
  expectTold: (amount: string) => Promise<void>;
  /** The cents that the back-end was sent in the end. */
  send: () => Promise<unknown>;
}

/**
 * Lists the cash amounts of one kind of ledger entry for VERA, the player whom `logIn` takes when
 * no name is given. Signs are dropped, so money going out compares like money coming in. It is a
 * list and not a sum, so that a payment made twice shows as two entries.
 */
const cashMoved = ({ operator: { world } }: Sandbox, kind: string) =>
  world.ledger
    .entries(world.accountByUsername(VERA)!)
    .filter((entry) => entry.kind === kind)
    .map(({ cents }) => Math.abs(cents.cash ?? 0));

/**
 * The keys become part of the test titles. Each function expects a player who is logged in on the
 * home page, and brings them to the point where the field can be filled.
 */
const moneyFields: Record<string, (visit: Visit) => Promise<MoneyField>> = {
  async stake({ page, sandbox }) {
    await pressPrice(page, linesOf(EVENTS.liveBasketball).spread.away);
    return {
      field: stakeField(page, /./),
      expectTold: (amount) => expect(placeBetButton(page)).toContainText(`Total: ${amount} `),
      async send() {
        await placeBet(page);
        return bettingOf(sandbox)
          .bets()
          .map(({ stakeCents }) => stakeCents);
      },
    };
  },
  async withdrawal({ page, sandbox, open }) {
    await open('/withdraw');
    await cashier(page).getByRole('button', { name: 'Visa ending in 4242', exact: true }).click();
    const submit = page.getByTestId('submit-withdrawal');
    return {
      field: cashier(page).getByLabel('Amount'),
      expectTold: (amount) => expect(submit).toHaveText(`Withdraw ${amount}`),
      async send() {
        await submit.click();
        // The heading comes before the ledger is read; without this wait the entry might not be
        // there yet.
        await expect(cashier(page).getByRole('heading', { name: /is on its way$/ })).toBeVisible();
        return cashMoved(sandbox, 'withdrawal');
      },
    };
  },
  async deposit({ page, sandbox }) {
    await seen(page, 'button', /^Deposit(, balance.*)?$/).click();
    // The CVV is filled in on the way, with a check of its own: after 123 the cursor goes to the
    // start and one place right, and the 9 finds no room, so 123 stays.
    await expectTyped(page, page.getByLabel('CVV', { exact: true }), '123[→9', '123');
    const submit = page.getByTestId('cashier-submit');
    return {
      field: page.getByLabel('Other Amount'),
      expectTold: (amount) => expect(submit).toHaveText(`Deposit ${amount}`),
      async send() {
        await submit.click();
        await expect(cashier(page).getByRole('heading', { name: /is in your account$/ })).toBeVisible();
        return cashMoved(sandbox, 'deposit');
      },
    };
  },
  async limit({ page, sandbox }) {
    await openMyAccount(page, 'Responsible Gaming', 'Gaming Limits');
    return {
      field: page.getByLabel('Daily deposit limit'),
      // This page names the amount only on the step after the field. The helper goes forward to
      // read it and then back, and so also relies on the field being there again for the next
      // case.
      async expectTold(amount) {
        await seen(page, 'button', 'Review Changes').click();
        await expect(page.getByText(`• Daily deposit limit reduced to ${amount}`)).toBeVisible();
        await seen(page, 'button', 'Go back').click();
      },
      async send() {
        await seen(page, 'button', 'Review Changes').click();
        await seen(page, 'button', 'Confirm').click();
        await expect(page.getByText('Your gaming limits are saved').locator('visible=true')).toBeVisible();
        const { world } = sandbox.operator;
        // A limit with nothing in force gives undefined here, which can't pass for the amount that
        // was sent.
        return world.limits.of(world.accountByUsername(VERA)!, 'deposit').map(({ active }) => active?.value);
      },
    };
  },
};

/**
 * Removes a comma only when three digits follow it. '1,423' becomes '1423', while '12,50' keeps
 * its comma, which marks the cents there.
 */
const withoutGroups = (text: string) => text.replace(/,(?=\d{3})/g, '');

for (const [kind, reach] of Object.entries(moneyFields)) {
  testWith({ address: '/', window: desktop })(
    `a ${kind} is what stands in its field, however it was typed`,
    async ({ page, sandbox, visit }) => {
      // 300,000 cents are $3,000, more than the largest amount in the tables, $1,423, so the
      // balance covers every case.
      setCash(sandbox, 300_000);
      await logIn(page);
      const { field, expectTold, send } = await reach(visit);
      for (const [enter, cases] of [
        [type, AMOUNTS],
        [paste, PASTED],
      ] as const) {
        for (const [keys, shown, cents] of cases) {
          await test.step(keys, async () => {
            await enter(page, field, keys);
            // The cashier writes no commas of its own.
            expect(withoutGroups(await field.inputValue())).toBe(withoutGroups(shown));
            await expectTold(dollars(cents));
          });
        }
      }
      // 5 is written and erased, then 72 is written: 7200 cents. No case in the tables means that
      // amount, so a value left over from one of them can't pass, and the list of one entry shows
      // that it was sent once.
      await type(page, field, '5<72');
      expect(await send()).toEqual([7200]);
    },
  );
}

testWith({ address: '/' })(
  'a number is corrected in its middle, and a full field pushes no digit out',
  async ({ page, sandbox }) => {
    await enterCredentials(page);
    await enterBirthday(page);
    const phone = page.getByLabel('Mobile phone number');
    // The hyphens count as places. Five steps into 601-455-0400 the cursor stands behind the 4,
    // which is erased and replaced by a 5.
    await expectTyped(page, phone, '6014550400[→→→→→<5', '601-555-0400');
    // All ten digits are there, so the 9 in the middle is refused. Were it let in, it would push
    // the last digit out.
    await expectTyped(page, phone, '6015550400[→→→9', '601-555-0400');
    await expectTyped(page, phone, '6015550400<<^^', '601-555-0400');
    await goOn(page);

    await expectTyped(page, page.getByLabel('Last 4 of social security number'), '1234[9', '1234');
    await expectTyped(page, page.getByLabel('ZIP code'), '39201[→→9', '39201');
    await enterDetails(page);
    await seen(page, 'button', 'Confirm').click();

    const ssn = page.getByLabel('Social Security Number');
    await seen(page, 'button', 'Show number').click();
    await expectTyped(page, ssn, '123456789[→→→→9', '123-45-6789');
    // The wrong digit is the 9 of 123-95-6789. Five steps from the start, with one hyphen among
    // them, put the cursor right behind it.
    await expectTyped(page, ssn, '123956789[→→→→→<4', '123-45-6789');
    await seen(page, 'button', 'Confirm Identity').click();
    // The hyphens are for the eye: the request carries the nine digits alone. Until it has been
    // made there is no first entry, so the check is repeated.
    await expect.poll(() => sandbox.operator.requests.list('/provide/ssn')[0]?.body).toContain('123456789');
    const [newcomer] = sandbox.operator.world.players.filter(({ username }) => username === NEWCOMER.email);
    expect(newcomer?.profile.mobileNumber).toContain('6015550400');
  },
);
