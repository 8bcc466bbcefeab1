/**
 * Holds the texts of the help pages as plain data: a record that leads from a slug such as
 * `my-account` to an article with a title, a lead and sections under their headings. The keys of
 * `sections` are both the visible headings and the source of the link targets, so rewording a
 * heading also breaks links to it: "Logging In" is reached as `logging-in`. Object keys like these
 * keep the order in which they are written, so moving a section here moves it for code that walks
 * through them. Nothing in here is computed or changed.
 */
export interface Article {
  title: string;
  lead: string;
  /** The app links to a section by its heading in lower case, with hyphens. */
  sections: Record<string, string>;
}

/**
 * Kept outside the record because two slugs lead to it. Both hold the same object, so an edit here
 * changes the article under either slug, and a text meant for just one of them needs an article of
 * its own.
 */
const terms: Article = {
  title: 'Terms and Privacy',
  lead: 'The agreement between you and us, and how we look after your data.',
  sections: {
    'General Terms of Service':
      'You must be of legal age and inside a state where we are licensed to place a bet. Your account is for your own use only.',
    'Privacy Policy':
      'We use your details to confirm your identity and location, to process payments and to meet our legal duties.',
    'Patron Protection': 'Your funds are held apart from our own. You can ask for a statement at any time.',
  },
};

/**
 * The keys are the slugs by which an article is looked up, so renaming one cuts off whatever
 * refers to the old name. The type accepts any string as a key, but a slug without an entry, such
 * as `refunds`, gives undefined at run time, and code that takes a slug from outside has to check
 * for that. A new article needs all three fields, or it fails type checking.
 */
export const articles: Record<string, Article> = {
  'getting-started': {
    title: 'Getting Started',
    lead: 'From a new account to your first bet.',
    sections: {
      'Open an Account': 'Choose Join, enter your details and confirm your phone number. It takes a few minutes.',
      'How to Bet Guide': 'Tap a price to add it to your betslip, enter a stake, check the payout and place your bet.',
    },
  },
  'my-account': {
    title: 'My Account',
    lead: 'Logging in, deposits and withdrawals.',
    sections: {
      'Logging In':
        'Use the email address you signed up with. If you have forgotten your password, we can send you a code to set a new one.',
      'Cannot Remember Account Login':
        'Choose "Need help logging in?" on the login page. We find your account by your phone number or email address.',
      Deposits: 'Tap your balance, choose a payment method in your own name and enter an amount.',
      Withdrawals: 'We review each withdrawal before it is paid. You can cancel it while it is pending.',
      'Tax Reported Prizes':
        'We report large prizes to the tax authority. Their W-2G forms are in your account, under Tax Reportable Winnings.',
    },
  },
  payments: {
    title: 'Payments',
    lead: 'Ways to pay in and to withdraw, and how long they take.',
    sections: {
      'Payment Methods':
        'Pay in by debit card, PayPal, Venmo, your bank or in cash. Every card and account has to be in your own name.',
      'Processing Times':
        'Deposits are in your balance at once. Withdrawals take 2 to 4 days, and some need a review of up to 24 hours first.',
      'Wire Transfer':
        'For $2,500 and more. Customer Support gives you our bank details and a reference that belongs to your account.',
      'Missing Payment Methods':
        'A method may not be offered in your state, or not until an earlier deposit by it has been confirmed.',
    },
  },
  'house-rules': {
    title: 'House Rules',
    lead: 'How bets are accepted and settled.',
    sections: {
      Acceptance: 'A bet stands once it appears in My Bets. Prices can change until then.',
      Settlement: 'Bets are settled on the official result, including overtime unless the market says otherwise.',
      'Postponed Events': 'If an event is not played, bets on it are void and stakes are returned.',
    },
  },
  'injury-protection-faq': {
    title: 'Injury Protection',
    lead: 'What happens when your player leaves the game early.',
    sections: {
      'Eligible Bets': 'Pre-game player bets that show the Injury Protection badge are covered.',
      Refunds: 'A single bet is refunded. In a parlay, the leg is removed and the price is recalculated.',
    },
  },
  'responsible-gaming': {
    title: 'Responsible Gaming',
    lead: 'Tools that keep you in control of your play.',
    sections: {
      Limits: 'Set daily, weekly or monthly limits on deposits, wagers and time.',
      'Take a Break': 'A cool-off pauses your account for a few days. Self-exclusion closes it for a year or more.',
      'Get Help': 'Free, confidential help is available at any hour: call 1-800-GAMBLER.',
    },
  },
  'terms-and-conditions-privacy': terms,
  'terms-and-conditions': terms,
  'about-us': {
    title: 'About Us',
    lead: 'Who we are and how to reach us.',
    sections: {
      'About Varantis Sportsbook': 'We offer betting before and during play, licensed in every state where we operate.',
      'Contact Us': 'Customer Support is open every day, by live chat or at 1-800-555-0142.',
    },
  },
};
