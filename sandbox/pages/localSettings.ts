/*
 * Builds the flat record of settings that `appPages` writes into the page, all of it derived from
 * the one `origin` that the caller used. Services of the back-end stand as paths on that origin,
 * while outside sites go through `siteUrl`, which picks a host or a path for them. A few values
 * are no addresses but host names, flags or lists of keys. `appPages` spreads this record first,
 * so a setting of the page or of the sign-up site with the same name wins.
 */
import { siteUrl } from './siteAddresses';

/**
 * Numbers follow the position in the list: `co` gets Sandbox100, `ia` Sandbox101 and the last,
 * `mo`, Sandbox128. A key put in the middle therefore renumbers those behind it. The result is one
 * string with spaces between the pairs, so no key may contain a space.
 */
const INSTALLER_IDS =
  'co ia il in mi nc nj tn wv va az ct la nv ny on pa wy.win wy.mac dc ks ky oh md ma pr me wa-ov mo'
    .split(' ')
    .map((key, index) => `${key}=Sandbox${100 + index}`)
    .join(' ');

/**
 * Each entry becomes a pair in `casinoNoticeKeys`, such as "ab=sandbox-ab".
 */
const CASINO_STATES = ['ab', 'me', 'mi', 'nj', 'on', 'pa', 'wv'];

/** Points every address of the app at the sandbox, for whoever reaches it at `origin`. */
export function localSettings(origin: string): Record<string, string | boolean> {
  const site = (name: string) => siteUrl(origin, name);
  // `origin` must be a full origin without a slash at its end: paths are glued straight to it, and
  // `new URL` throws on anything it can't parse. `wafDomain` takes the host name without the port,
  // `pictureServiceHost` keeps the port. Replacing only the leading "http" turns https into wss as
  // well.
  return {
    gatewayOrigin: origin,
    pushOrigin: origin,
    prodOrigin: origin,
    certOrigin: origin,
    testOrigin: origin,
    internalProdOrigin: origin,
    assetOrigin: origin,
    splashApiBaseUrl: `${origin}/splash`,
    connectivityProbeUrl: `${origin}/sandbox/connectivity`,
    recorderUrl: `${origin}/sandbox/recorder`,
    pixelServiceApiRoot: `${origin}/pixels`,
    affiliatePostbackEndpoint: `${origin}/affiliates/postback`,
    sportsbookWebOrigin: site('sportsbook'),
    sportsbookWebTestOrigin: site('sportsbook'),
    sportsbookWebCertOrigin: site('sportsbook'),
    mainWebOrigin: site('main'),
    casinoWebOrigin: site('casino'),
    quenmarkWebOrigin: site('quenmark'),
    brockfieldWebOrigin: site('brockfield'),
    racebookWebOrigin: site('racebook'),
    racebookExtensionUrl: `${site('racebook')}/app`,
    pokerWebOrigin: site('poker'),
    helpBaseUrl: site('help'),
    liveChatUrl: `${site('main')}/sportsbook-and-casino/support/chat`,
    careersUrl: site('careers'),
    playStoreUrl: site('play-store'),
    appStoreUrl: site('app-store'),
    appDownloadUrl: `${site('get-the-app')}/download`,
    bankLinkWidgetUrl: `${site('bank-link')}/widget`,
    wafScriptUrl: `${origin}/bot-control/challenge.js`,
    captchaScriptUrl: `${origin}/bot-control/captcha.js`,
    wafDomain: new URL(origin).hostname,
    geolocationWebClientUrl: `${origin}/geolocation/client.js`,
    geolocationInstallerOrigin: site('geolocation-installer'),
    geolocationInstallerIds: INSTALLER_IDS,
    geolocationBypassAllowed: true,
    mapAppLinkOrigin: site('maps'),
    mapDirectionsOrigin: site('maps'),
    supportChatLaunchUrl: `${site('support-chat')}/app/chat/chat_launch`,
    venueCheckInOnWeb: true,
    identityLookupFaqUrl: `${site('identity')}/faq`,
    identityChangeEmailUrl: `${site('identity')}/change-email`,
    identityChangePhoneUrl: `${site('identity')}/change-phone`,
    contentServiceOrigin: site('content'),
    emailValidationApiRoot: `${origin}/addresses`,
    addressLookupApiRoot: `${origin}/addresses`,
    cardFieldsOrigin: site('card-fields'),
    checkoutScriptUrl: `${site('card-checkout')}/components.js`,
    venmoScriptOrigin: site('venmo-scripts'),
    casinoNoticeKeys: CASINO_STATES.map((state) => `${state}=sandbox-${state}`).join(' '),
    jackpotServiceUrl: `${origin}/casino/jackpots`,
    liveTablesOrigin: `${origin}/casino/live-tables`,
    leaderboardsApiV1Url: `${origin}/casino/leaderboards/v1`,
    leaderboardsApiNoAuthUrl: `${origin}/casino/leaderboards/public`,
    leaderboardsApiV2Url: `${origin}/casino/leaderboards/v2`,
    leaderboardsApiInfoUrl: `${origin}/casino/leaderboards/info`,
    gameAssetsOrigin: `${origin}/casino/assets`,
    pictureServiceHost: new URL(origin).host,
    tierGameSocketUrl: `${origin.replace(/^http/, 'ws')}/tier-game/socket`,
    tierGameMemberTokenUrl: `${origin}/tier-game/member-token`,
    freeGamesOrigin: site('free-games'),
    geniusPlayerOrigin: site('live-player'),
    geniusPlayerUatOrigin: site('live-player'),
    dmaLocationUrl: `${site('live-player')}/location`,
    imgStreamingApiRoot: site('live-video'),
    scoreboardWidgetUrl: `${site('scoreboards')}/widgetloader`,
  };
}
