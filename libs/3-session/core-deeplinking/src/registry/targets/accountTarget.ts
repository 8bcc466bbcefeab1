/*
 * Turns an account link into "/account" with the page to open in its "path" query. By the time
 * resolveAccount runs, translate has joined the link's parameters into one dotted path, which is
 * read here as section and page. SECTIONS renames older page names and drops a page that a listed
 * section lacks. Referral links leave the account for the rewards area.
 */
import { rewardsPath } from '@varantis/core-buildtime-config';
import type { DeeplinkTarget } from '../types';
import { slot } from './aliases';

interface Section {
  pages: readonly string[];
  /** Older names of some pages. */
  spellings: Readonly<Record<string, string>>;
}

const SECTIONS = new Map<string, Section>([
  [
    'responsible-gaming',
    {
      pages: [
        'gaming-limits',
        'cool-off',
        'self-exclusion',
        'information',
        'responsible-gaming-history',
        'reality-check',
      ],
      spellings: {
        limits: 'gaming-limits',
        cooloff: 'cool-off',
        exclusion: 'self-exclusion',
        rghistory: 'responsible-gaming-history',
        rginfo: 'information',
        realitycheck: 'reality-check',
      },
    },
  ],
  [
    'preferences',
    {
      pages: [
        'notifications',
        'app-appearance',
        'select-location',
        'odds-settings',
        'two-factor-auth',
        'biometric-authentication',
        'casino-settings',
        'payments-and-banking',
        'security',
      ],
      spellings: { email: 'notifications', 'notification-preferences': 'notifications' },
    },
  ],
  [
    'support',
    {
      pages: ['live-chat', 'contact-us', 'feedback', 'betting-101', 'help'],
      spellings: { livechat: 'live-chat', contact: 'contact-us', betting101: 'betting-101' },
    },
  ],
]);

const REFERRAL = ['raf', 'refer-a-friend', 'referral'];
const NOTIFICATIONS = ['notifications', 'notification-preferences'];

/**
 * Looks at own keys only, so a name like "constructor" doesn't find what plain objects inherit.
 * Undefined when the section has no such page.
 */
function pageOf({ pages, spellings }: Section, name: string): string | undefined {
  return Object.hasOwn(spellings, name) ? spellings[name] : pages.find((page) => page === name);
}

function resolveAccount(_target: string, params: URLSearchParams): string {
  const path = params.get('path');
  if (!path) return '/account';
  // Parts after the second are dropped.
  const [first = '', second] = path.split('.');
  if (REFERRAL.includes(first.toLowerCase())) return `${rewardsPath()}/refer`;
  if (second === undefined) {
    const isNotifications = NOTIFICATIONS.includes(first.toLowerCase());
    return `/account?path=${isNotifications ? 'preferences.notifications' : first}`;
  }
  // A section outside the map passes its page on unchanged. Within it, "support.livechat" gives
  // "/account?path=support.live-chat", and an unknown page leaves "/account?path=support".
  const section = SECTIONS.get(first);
  const page = section ? pageOf(section, second.toLowerCase()) : second;
  return `/account?path=${first}${page === undefined ? '' : `.${page}`}`;
}

/**
 * Values are joined in the link's order, so "deep_link_sub1=support&page=help" becomes
 * "support.help"; the section has to come first.
 */
export const accountTarget: DeeplinkTarget = {
  target: 'account',
  params: [
    {
      canonical: 'path',
      aliases: [slot(1), 'subaccount', 'submenu', 'page', 'route'],
      appendWithDot: true,
    },
  ],
  resolve: resolveAccount,
};
