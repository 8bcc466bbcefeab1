import { deeplinkingConfig, featureFlagsApiUrl, setSettingsForTests, sportsbookConfig, toSocketUrl } from '../index';

afterEach(() => setSettingsForTests());

const gatewayOrigin = 'https://gw.example';

test.each([
  ['varantis-mississippi', 'ms', false, 'us/locations/ms/brands/vrn', 'vrn'],
  ['varantis-sportsbook', 'on', false, 'ca/locations/on/brands/vrn', 'vrn'],
  // Only an exact match is Canadian here.
  ['varantis-sportsbook', 'ON', false, 'us/locations/ON/brands/vrn', 'vrn'],
  ['varantis-sportsbook', 'on-pam', false, 'us/locations/on-pam/brands/vrn', 'vrn'],
  ['brockfield-nevada', 'nv', false, 'us/locations/nv/brands/bq', 'bq'],
  ['quenmark-online-casino', 'mi', false, 'us/locations/mi/brands/qmk', 'qmk'],
  ['quenmark-online-casino', 'nj', false, 'us/locations/nj/brands/qmk', 'vrn'],
  ['quenmark-online-casino', 'nj', true, 'us/locations/nj/brands/nft', 'nft'],
] as const)('%s in "%s", test flavour %s', (edition, code, nftBuild, region, flagBrand) => {
  setSettingsForTests({ edition, nftBuild, gatewayOrigin });
  const base = `gw.example/regions/${region}`;
  expect(sportsbookConfig.pricingDiffusionSocket(code)).toBe(base);
  expect(sportsbookConfig.livescoresDiffusionSocket(code)).toBe(`${base}/livescores`);
  expect(sportsbookConfig.cashoutDiffusionSocket(code)).toBe(`${base}/cashout`);
  expect(sportsbookConfig.registerShareBetUrl(code)).toBe(`https://${base}/sb/v2/shareable-bet`);
  expect(sportsbookConfig.microbettingDiffusionSocket(code)).toBe(`${base.replace(/[^/]+$/, 'vrn')}/microbetting`);
  expect(featureFlagsApiUrl(code)).toBe(`https://${base.replace(/[^/]+$/, flagBrand)}/sb`);
});

test('without a jurisdiction only the bet-referral socket has an address', () => {
  setSettingsForTests({ gatewayOrigin });
  for (const code of ['', null, undefined]) {
    expect(sportsbookConfig.pricingDiffusionSocket(code)).toBeNull();
    expect(sportsbookConfig.microbettingDiffusionSocket(code)).toBeNull();
    expect(sportsbookConfig.registerShareBetUrl(code)).toBeNull();
    expect(featureFlagsApiUrl(code)).toBeNull();
  }
  expect(sportsbookConfig.betReferralSocketUrl(null)).toBe('wss://gw.example/be-push/socket.io');
});

test('sockets are secure, except to an operator whose own origin is plain http', () => {
  setSettingsForTests({ gatewayOrigin: 'http://localhost:4600/gateway' });
  const address = sportsbookConfig.pricingDiffusionSocket('ms') ?? '';
  expect(toSocketUrl(address)).toBe('ws://localhost:4600/gateway/regions/us/locations/ms/brands/vrn');
  expect(toSocketUrl('push.example/pam')).toBe('wss://push.example/pam');
  expect(sportsbookConfig.betReferralSocketUrl()).toBe('ws://localhost:4600/gateway/be-push/socket.io');
});

test('the single-state edition claims the links of its state', () => {
  setSettingsForTests({ sportsbookWebOrigin: 'https://sb.example', mainWebOrigin: 'https://main.example' });
  expect(deeplinkingConfig.appLinkPatterns).toEqual([
    { host: 'sb.example', patterns: ['/us/ms/bet/.*', '/us/ms/registration'] },
    {
      host: 'main.example',
      patterns: ['/sportsbook-and-casino/us/ms/bet/.*', '/sportsbook-and-casino/us/ms/registration'],
    },
  ]);
});
