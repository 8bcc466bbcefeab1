/*
 * Pins down the pure rules behind the sheets after a login: which sheet wins, when there are
 * details to confirm, and which edits reach the request body. The tables lay small changes over a
 * shared base, so that a row names just what decides its result.
 */
import { DEFAULT_USER } from '@varantis/core-auth';
import { getAttestedDetails, getConfirmAttestationBody, type AttestedDetails, type DetailChanges } from './attestation';
import { resolvePostLoginOverlay, type PostLoginSituation } from './resolvePostLoginOverlay';

/**
 * Left as it is, this resolves to 'gender-ethnicity', which the row with {} proves. A 'none' in
 * another row therefore comes from that row's own change.
 */
const calm: PostLoginSituation = {
  isHeldBack: false,
  termsPending: false,
  status: 'approved',
  hasAttestationDetails: true,
  genderEthnicityEligible: true,
  verifiedSuccessActive: false,
};

// The first rows set two rivals at once to fix the order: held back beats terms, terms beat
// attestation, and attestation beats the congratulation.
it.each<[Partial<PostLoginSituation>, string]>([
  [{ isHeldBack: true, termsPending: true }, 'none'],
  [{ termsPending: true, status: 'awaiting-reattest' }, 'terms'],
  [{ status: 'awaiting-reattest', verifiedSuccessActive: true }, 'attestation'],
  [{ status: 'awaiting-reattest', hasAttestationDetails: false }, 'none'],
  [{ verifiedSuccessActive: true }, 'none'],
  [{}, 'gender-ethnicity'],
  [{ genderEthnicityEligible: false }, 'none'],
  [{ status: null }, 'none'],
])('in the situation %j shows "%s"', (situation, sheet) => {
  expect(resolvePostLoginOverlay({ ...calm, ...situation })).toBe(sheet);
});

const current: AttestedDetails = {
  firstName: 'Ann',
  lastName: 'Lee',
  street: '1 Elm Street',
  city: 'Jackson',
  state: 'MS',
  postCode: '39201',
  mobileNumber: '6015550100',
  employerName: 'Acme',
};
const { street, state, postCode } = current;

it('asks for a confirmation also where the first name is missing, but not before the record has come', () => {
  expect(getAttestedDetails({ ...DEFAULT_USER, lastName: 'Lee' })).toMatchObject({ firstName: '', lastName: 'Lee' });
  expect(getAttestedDetails(DEFAULT_USER)).toBeNull();
});

// One changed field sends its whole group: a new city takes street, state and post code along. An
// empty occupation and a false isPepHio count as no change.
it.each<[DetailChanges, object]>([
  [current, {}],
  [{ firstName: 'Anna', lastName: 'Lee' }, { name: { first: 'Anna', last: 'Lee' } }],
  [{ street, city: 'Biloxi', state, postCode }, { address: { street, city: 'Biloxi', state, postCode } }],
  [{ mobileNumber: '6015550199' }, { phoneNumber: { phoneNumber: '6015550199' } }],
  [{ isPepHio: false }, {}],
  [{ isPepHio: true }, { isPepHio: true }],
  [{ occupation: '', employerName: 'Bolt' }, { ontarioFields: { employerName: 'Bolt' } }],
])('of the edits %j only what differs is sent', (changes, body) => {
  expect(getConfirmAttestationBody(current, changes)).toEqual(body);
});
