/*
 * Maps the app's routes to games. The general screen reads slug, provider and entry from the link
 * and accepts only known games; the other routes pass a slug straight to a shared screen. Where no
 * usable game is named, the screen renders nothing and an effect leads the player away.
 */
import { dialogScreenOptions } from '@varantis/modal-shell';
import { ROUTES } from '@varantis/sportsbook-shared';
import { Stack, useLocalSearchParams, useRouter } from 'expo-router';
import { useEffect } from 'react';
import { Low6Game } from './Low6Game';

/**
 * These slugs are accepted whatever provider the link gives; any other slug needs a provider from
 * the list below.
 */
const FIXED_GAMES = ['daily_swing', 'spin_to_win'];
const PROVIDERS = ['low_6', 'low6'];
const PROMOS = '/promos/';

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // decodeURIComponent throws on a broken escape such as "%E0%A4%A"; the text is then used
    // undecoded, so a bad link can't crash the screen.
    return text;
  }
}

/** Links may name the game by the address of its promotion. */
export function readGameLink({ slug_url = '', game_provider = '' }: { slug_url?: string; game_provider?: string }) {
  const path = decoded(slug_url);
  // "%2Fpromos%2Fspin_to_win" decodes to "/promos/spin_to_win" and gives "spin_to_win". A slug
  // that isn't such an address is passed on as it came, not in its decoded form.
  const slugUrl = path.startsWith(PROMOS) ? (path.split(PROMOS)[1] ?? '') : slug_url;
  const isKnown = PROVIDERS.includes(game_provider.toLowerCase()) || FIXED_GAMES.includes(slugUrl);
  return { slugUrl, isValid: slugUrl !== '' && isKnown };
}

/** Nobody is left on an empty page by a link without a game. */
function useLeaveUnless(isValid: boolean): void {
  const router = useRouter();
  useEffect(() => {
    if (isValid) return;
    // From the gentlest way out to the last resort: close the modal, else go back, else replace
    // the route with home, as after a cold start from a link.
    if (router.canDismiss()) router.dismiss();
    else if (router.canGoBack()) router.back();
    else router.replace(ROUTES.HOME.path());
  }, [isValid, router]);
}

export function FreeToPlayGameScreen() {
  const { entryId, ...link } = useLocalSearchParams<{ entryId?: string; slug_url?: string; game_provider?: string }>();
  const { slugUrl, isValid } = readGameLink(link);
  // Has to be called before the return, as hooks must run on every render; the leaving itself
  // happens in an effect after null was rendered.
  useLeaveUnless(isValid);
  return isValid ? <Low6Game entryId={entryId} slugUrl={slugUrl} /> : null;
}

function Low6GameScreen({ slugUrl }: { slugUrl?: string }) {
  useLeaveUnless(Boolean(slugUrl));
  return slugUrl ? <Low6Game slugUrl={slugUrl} /> : null;
}

/**
 * The slug is used as it stands: readGameLink has no part in this route, so an address under
 * /promos/ isn't shortened.
 */
export function Low6GameRoute() {
  const { slug_url } = useLocalSearchParams<{ slug_url?: string }>();
  return <Low6GameScreen slugUrl={slug_url} />;
}

export const DailySwingGameRoute = () => <Low6GameScreen slugUrl="daily_swing" />;
export const SpinToWinGameRoute = () => <Low6GameScreen slugUrl="spin_to_win" />;

/** The page that a game was opened from stays visible around it. */
export const GamesLayout = () => <Stack screenOptions={dialogScreenOptions} />;
