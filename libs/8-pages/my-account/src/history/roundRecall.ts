import { getRegionPamBaseUrl } from '@varantis/core-buildtime-config';
import { ApiGatewayClient, pathSegment, ResponseNotOKError } from '@varantis/core-networking';
import type { Transaction } from './transactionHistoryApi';

type Round = Pick<Transaction, 'transactionId' | 'supplier'>;

export interface TransactionDetailResult {
  /** A page as text, or the address of one. */
  type: 'html' | 'uri';
  content: string;
}

const set = (names: string) => new Set(names.split(' '));

/** Studios whose rounds are kept by the second version of the service. */
const SECOND_VERSION = set('netent redtiger btgevo evolution nolimitcity spinningwhale');

/** By which way the studios' games reach the casino: their rounds are recalled by the same way. */
const ROUTES: readonly (readonly [route: string, suppliers: ReadonlySet<string>])[] = [
  [
    'aggregator',
    set(
      'sg lnw 1x2network ags aristocrat authentic bigtimegaming bragg dwg everi gamingrealms greentube hacksaw high5 ' +
        'inspired konami lightningbox playzido reelplay wazdan whitehat wildstreak oddsworks fingenuity gamecode elk ' +
        'aruze octoplay evoplay plson ainsworthlnw gamingcorpslnw incentive pdx',
    ),
  ],
  [
    'direct',
    set(
      'pplay-direct roxor-direct spinberry-direct slotmill-direct skillz-direct pragmaticplay-direct betixon-direct ' +
        'redrake-direct anaxirgp-direct spinomenal-direct skywind-direct swintt-direct ygg-direct',
    ),
  ],
  ['hosted', set('bragg-direct dominara-direct expanse-direct')],
  ['studio', set('gan-direct ainsworth-direct')],
];

/** A round of theirs spans several transactions, so it is looked up by the game session. */
const BY_SESSION = set('gamingrealms risingdigital');

const supplierOf = ({ supplier }: Round) => (supplier || 'netent').toLowerCase();

/** The player's token goes along, so this is the operator's own service and never an address from outside. */
export const roundRecallBaseUrlOf = (jurisdictionCode: string) =>
  `${getRegionPamBaseUrl(jurisdictionCode)}/round-recall/api/v1/rounds`;

export const getBaseUrl = (roundRecallBaseUrl: string, transaction: Round): string =>
  SECOND_VERSION.has(supplierOf(transaction)) ? roundRecallBaseUrl.replace('/api/v1/', '/api/v2/') : roundRecallBaseUrl;

/** Empty for a transaction without a round, such as a bonus. */
export function getDetailUrl(playerId: string, transaction: Round): string {
  if (!transaction.transactionId || !playerId) return '';
  const supplier = supplierOf(transaction);
  const route = ROUTES.find(([, suppliers]) => suppliers.has(supplier))?.[0] ?? 'platform';
  const unit = BY_SESSION.has(supplier) ? 'session' : 'round';
  return [route, supplier, playerId, unit, transaction.transactionId].map(pathSegment).join('/');
}

/** These lead into a game or the lobby instead of showing what happened. */
const isNoRecall = (address: string) => /\/game-launch\/|\/game\/launch|lobby/i.test(address);

const isWebAddress = (text: string) => /^https?:\/\//.test(text);

function redirectOf(thrown: unknown): string | undefined {
  if (!(thrown instanceof ResponseNotOKError)) return undefined;
  const { status, headers } = thrown.response;
  const location = status >= 300 && status < 400 ? headers.get('Location') : null;
  const leadsToRound = location && isWebAddress(location) && !/\/rgs\/|\/game-launch\//.test(location);
  return leadsToRound ? location : undefined;
}

export async function fetchTransactionDetail(
  roundRecallBaseUrl: string,
  playerId: string,
  transaction: Round,
): Promise<TransactionDetailResult> {
  const path = getDetailUrl(playerId, transaction);
  if (!path) throw new Error('No detail URL available');
  try {
    const response = await ApiGatewayClient.get(`${getBaseUrl(roundRecallBaseUrl, transaction)}/${path}`, {
      Accept: '*/*',
      'Content-Type': 'text/html',
    });
    const body = (await response.text()).trim();
    if (!body) throw new Error('Empty response');
    if (!isWebAddress(body)) return { type: 'html', content: body };
    if (isNoRecall(body)) throw new Error('Round recall not supported');
    return { type: 'uri', content: body };
  } catch (thrown) {
    const location = redirectOf(thrown);
    if (location) return { type: 'uri', content: location };
    throw thrown;
  }
}
