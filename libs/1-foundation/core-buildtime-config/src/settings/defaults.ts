import type { BrandId, RuntimeEnv } from './types';

/** Letters that only show the form of a key: a build hands in the real one. */
const NO_KEY = 'AbCdEfGhIjKlMnOpQrStUvWxYz';

/**
 * Every value that differs between deployments. An origin carries its scheme and may carry a path,
 * so that one local address can play all of them; whoever builds an address appends to it and never
 * puts a scheme in front.
 */
export const defaultSettings = {
  edition: 'varantis-mississippi' as BrandId,
  runtimeEnv: 'prod' as RuntimeEnv,
  nftBuild: false,
  retailMode: false,
  /** A build for a temporary sportsbook back-end names it; such builds are never released. */
  tempSbkNamespace: '',
  tempSbkCode: '',
  tempSbkEnvironment: 'test',

  // The operator's back-end. An empty gateway or push origin follows the runtime environment.
  gatewayOrigin: '',
  pushOrigin: '',
  prodOrigin: 'https://api.varantis.example',
  certOrigin: 'https://api.cert.varantis.example',
  testOrigin: 'https://api.test.varantis.example',
  internalProdOrigin: 'https://api.internal.varantis.example',
  splashApiBaseUrl: 'https://splash.varantis.example',
  /** Key of the app kind in outage documents and forced updates. */
  splashPlatform: 'android-sportsbook',
  splashPlatformCasino: 'android-casino',
  splashPlatformQuenmark: 'android-quenmark',
  connectivityProbeUrl: 'https://api.varantis.example/connectivity',
  /** Empty: what outside vendors would have been told stays in memory. */
  recorderUrl: '',

  // The phone app. Files are named from the project's root.
  /** Empty: the app takes no over-the-air updates. */
  updateUrl: '',
  /** The certificate against which the phone checks an update's signature. */
  updateCertificateFile: '',
  /** The push service's google-services.json. Empty: the phone gets no push token. */
  pushServiceFile: '',

  // Web sites.
  sportsbookWebOrigin: 'https://sportsbook.varantis.example',
  sportsbookWebTestOrigin: 'https://sportsbook.test.varantis.example',
  sportsbookWebCertOrigin: 'https://sportsbook.cert.varantis.example',
  mainWebOrigin: 'https://www.varantis.example',
  casinoWebOrigin: 'https://casino.varantis.example',
  quenmarkWebOrigin: 'https://www.quenmark.example',
  brockfieldWebOrigin: 'https://www.brockfield.example',
  /** Empty: the sportsbook web site serves icons and pictures. */
  assetOrigin: '',
  helpBaseUrl: 'https://help.varantis.example',
  liveChatUrl: 'https://www.varantis.example/sportsbook-and-casino/support/chat',
  /** The loyalty programme's own phone app, in the store. */
  loyaltyAppId: 'com.varantis.rewards',
  /** Where members buy tickets for shows. Empty: on the operator's own site. */
  loyaltyEventsUrl: '',
  careersUrl: 'https://careers.varantis.example',
  /** Whether the sportsbook in a browser invites its visitors to install the app. */
  installBannerEnabled: false,
  playStoreUrl: 'https://play.store.example/apps/details',
  appStoreUrl: 'https://apps.store.example/app',
  /** The racebook's page for use inside the app. Empty: players are sent to the web site. */
  racebookExtensionUrl: '',
  pokerWebOrigin: 'https://poker.varantis.example',
  pokerPromoSourceId: '0000000',
  /** Whether the home page's quick links may lead to the poker brand. */
  pokerLinksEnabled: false,
  /** No site: a quick link to this host stands for a free-to-play game inside the app. */
  freeToPlayLinkHost: 'free-to-play.varantis.example',

  // Links and attribution.
  oneLinkHost: 'go.varantis.example',
  oneLinkTemplateId: 'Ab1C',
  /** Leads a browser to the app. Empty: by the link above. */
  appDownloadUrl: '',
  appsFlyerDevKey: NO_KEY.slice(0, 22),
  /** Empty: pixels go to the production gateway. */
  pixelServiceApiRoot: '',
  affiliatePostbackEndpoint: '',
  fullstoryOrgId: 'AB12CD',
  gtmContainerId: 'GTM-ABCD1234',
  systemPlatform: 'react-native',

  // The cashier that a payment provider hosts, and the linking of bank accounts.
  /** Hosts, separated by spaces, whose pages the hosted cashier may only open in a browser. */
  hostedCashierBrowserHosts: 'interac.example transfers.payments.example',
  /** Besides the card processor's, links with this word open in the system's browser. */
  hostedCashierSystemBrowserHost: 'bank-sign-in.example',
  bankLinkWidgetUrl: 'https://link.banks.example/widget',
  /** By which the provider knows the app in light and in dark mode. */
  bankLinkConsumerId: '00000000-0000-4000-8000-000000000001',
  bankLinkConsumerIdDark: '00000000-0000-4000-8000-000000000002',

  // Bot control of the gateway.
  wafScriptUrl: 'https://waf.varantis.example/challenge.js',
  wafDomain: 'varantis.example',
  captchaScriptUrl: 'https://waf.varantis.example/captcha.js',
  captchaApiKey: NO_KEY,
  captchaEnabled: true,
  appEnvAccessCode: NO_KEY.slice(0, 12),

  // Services of single features.
  retailAuthKey: '0'.repeat(50),
  liveChatAppId: '000000000000000000000000_app_0000000',
  feedbackAppId: '00000000-0000-4000-8000-000000000000',
  feedbackWebScriptId: '000000000000',
  feedbackFormId: '0'.repeat(24),
  geolocationWebClientUrl: 'https://geo.varantis.example/client.js',
  geolocationWebKey: NO_KEY,
  geolocationWebEnv: 'staging',
  geolocationInstallerOrigin: 'https://geo.varantis.example',
  /** As in "nj=<id> wy.win=<id> wy.mac=<id>". In a state without one, players are sent to the help page. */
  geolocationInstallerIds: '',
  /** Lets an e2e test skip the location check by asking for it in the address. */
  geolocationBypassAllowed: false,

  // Addresses: the check of an e-mail address, and the look-up of a postal one.
  emailValidationApiRoot: 'https://email.addresses.example',
  loqateEmailApiKey: 'AB12-CD34-EF56-GH78',
  addressLookupApiRoot: 'https://postal.addresses.example',
  newLoqateApiKey: 'JK12-LM34-NP56-QR78',

  // The venues at which players prove who they are.
  /** Empty: the phone draws the venues without a provider's map. */
  googleMapsApiKey: '',
  /** An installed maps app takes the addresses of this site. */
  mapAppLinkOrigin: 'http://maps.example',
  mapDirectionsOrigin: 'https://www.maps.example',
  supportChatLaunchUrl: 'https://chat.support.example/app/chat/chat_launch',
  /** A browser has no beacons to find. With true it plays along, so that a developer can check in. */
  venueCheckInOnWeb: false,

  /** The sign-up alone, as a web site of its own: its ways out lead to the sportsbook's site. */
  isRegistrationSite: false,

  // The vendors that know a player by their phone or their papers: pages outside the app.
  identityLookupFaqUrl: 'https://identity.prefill.example/faq',
  identityChangeEmailUrl: 'https://identity.documents.example/change-email',
  identityChangePhoneUrl: 'https://identity.documents.example/change-phone',

  // Content service: words and pictures that editors keep outside the app.
  contentServiceOrigin: 'https://content.varantis.example',
  offerContentKey: 'a6d3f1e8b04c9725',
  offerContentToken: 'd4f8b1e6a9c3027f5e8d1b4a',
  registrationContentKey: '9c4e1b8f6a3d5e72',
  registrationContentToken: 'e2b9f6d1c8a7350e4f9b1d6c',

  // Payment providers.
  /** Serves the script of the card fields. */
  cardFieldsOrigin: 'https://cards.payments.example',
  /** The other card provider's component, and our publishable key there. */
  checkoutScriptUrl: 'https://checkout.payments.example/components.js',
  checkoutPublicKey: `pk_${'0'.repeat(27)}`,
  venmoScriptOrigin: 'https://scripts.payments.example',
  venmoClientToken: `production_${'0'.repeat(8)}_${'0'.repeat(16)}`,
  /** Empty: deposits keep to the first key, whatever the flag says. */
  venmoFallbackClientToken: '',
  venmoProfileId: '0'.repeat(19),

  // The casino.
  /** The attribution links that open a game in the apps of the two casino brands. */
  casinoOneLinkTemplateId: 'Cd2E',
  quenmarkOneLinkTemplateId: 'Ef3G',
  /** Subscribe keys of the casino's notices, as in "nj=<key> pa=<key>"; "mi.qmk" is the second brand's. */
  casinoNoticeKeys: '',
  /** The service that tells how high the jackpots stand. */
  jackpotServiceUrl: 'https://jackpots.varantis.example/v1/jackpots',
  liveTablesOrigin: 'https://live-tables.varantis.example',
  /** Around a running game: "deposit" shows the way to one, "menu" offers and boards too. Empty: the game alone. */
  inGameExperience: 'deposit',
  // The casino's leaderboards, whose service has four families of addresses.
  leaderboardsApiV1Url: 'https://leaderboards.varantis.example/api/v1',
  leaderboardsApiNoAuthUrl: 'https://leaderboards.varantis.example/api/public',
  leaderboardsApiV2Url: 'https://leaderboards.varantis.example/api/v2',
  leaderboardsApiInfoUrl: 'https://leaderboards.varantis.example/api/info',
  /** Loading pictures of single games. Without a slash at its end. */
  gameAssetsOrigin: 'https://games.varantis.example',
  /** Pictures at addresses with this text are asked for in the size in which they show. */
  pictureServiceHost: 'images.varantis.example',

  // The tier game's vendor.
  tierGameSocketUrl: 'wss://socket.tier-game.example/ws',
  tierGameApiKey: NO_KEY,
  tierGameMemberTokenUrl: 'https://tokens.tier-game.example/member-token',
  /** The site whose free games run in a frame, and may speak to the app from there. */
  freeGamesOrigin: 'https://games.free-to-play.example',

  // Live video and the scoreboard widget.
  geniusCustomerId: '21566',
  geniusPlayerOrigin: 'https://player.video.example',
  /** The player of the environments "test" and "cert". */
  geniusPlayerUatOrigin: 'https://player.uat.video.example',
  /** Tells a viewer's designated market area. */
  dmaLocationUrl: 'https://location.video.example',
  imgOperatorId: '1010',
  imgStreamingApiRoot: 'https://api.streams.example',
  /** The script that defines `SIR`. */
  scoreboardWidgetUrl: 'https://widgets.scores.example/widgetloader',
};

export type Settings = typeof defaultSettings;
