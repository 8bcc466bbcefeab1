/*
 * Checks how little of an answer readLoginResponse needs to open a session, and how it reads the
 * two times. Both tests start from one complete answer.
 */
import { neededFields } from '../../../../../sandbox/testPlatform';
import { readLoginResponse } from './loginResponse';

const NOON = '2026-12-29T12:00:00.000Z';
const ANSWER = {
  player: {
    session: { id: 's1', accountId: '100001', externalAccessToken: 'token', startsAt: NOON },
    last_login_date_time: NOON,
    closed: false,
  },
  identity: { idToken: 'i1', deviceFootprint: 'd1', csaInfo: { registrations: ['nj'], ineligibleUniverses: [] } },
};

it('opens the session whatever is odd about the rest of the answer', () => {
  // A damaged start, last login, closed flag or identity part must not cost the session. The token
  // is on the list because ANSWER has no access_token to take its place.
  expect(neededFields(ANSWER, (version) => readLoginResponse(version).session !== null)).toEqual([
    'player',
    'player.session',
    'player.session.id',
    'player.session.accountId',
    'player.session.externalAccessToken',
  ]);
});

it('reads the start of the session, and keeps a last login that only its reader may understand', () => {
  const { session, ...rest } = ANSWER.player;
  // The start in epoch milliseconds must come back as the same ISO time, while 7, which is no
  // date, is kept as the text '7'.
  const odd = { ...rest, session: { ...session, startsAt: Date.parse(NOON) }, last_login_date_time: 7 };
  expect(readLoginResponse({ player: odd }).session).toMatchObject({ startsAt: NOON, lastLoginDatetime: '7' });
});
