import type { AdhocDocRequest, KbaQuestion, KycStatus } from '@varantis/core-kyc/store';
import { MINUTE_MS } from './clock';
import type { Player } from './player';
import { kycStatusOf } from './standing';
import type { World } from './world';

// How the operator finds out who somebody is: their national id, questions about their past, pictures
// of their papers, and at last a person who looks at those. What it decides is what they may do.

declare module './bus' {
  interface SandboxEvents {
    /** The operator has decided by itself, and not in answer to the player. */
    'identity.decided': { player: Player; status: KycStatus };
  }
}

const QUIZ_MS = 5 * MINUTE_MS;
const REVIEW_MS = MINUTE_MS;
const QUIZ_LENGTH = 3;

export interface Quiz {
  questions: KbaQuestion[];
  /** The right answer's id by the question's. */
  solution: Record<string, string>;
  expiresAt: number;
}

/** The right answer first. */
const topics = ({ profile }: Player): [text: string, ...answers: string[]][] => [
  [
    'Which of these streets have you lived on?',
    profile.street.replace(/^\d+ /, ''),
    'Maple Ridge Road',
    'Harbor View Drive',
  ],
  ['Which of these cities have you lived in?', profile.city, 'Duluth', 'Santa Fe'],
  [
    'Which of these phone numbers has been yours?',
    `ends in ${profile.mobileNumber.slice(-4)}`,
    'ends in 7310',
    'ends in 2846',
  ],
  ['Which of these ZIP codes have you lived in?', profile.postCode, '55802', '87501'],
];

function settle(player: Player, kycStatus: KycStatus): KycStatus {
  player.identity = { ...player.identity, kycStatus, quiz: undefined };
  if (kycStatus === 'approved') player.identity.isPaused = false;
  return kycStatus;
}

/** Anew each time: the answers to the questions before are worth nothing then. */
export function startQuiz({ clock }: World, player: Player): Quiz {
  const first = Math.floor(clock.chance('identity questions') * 4);
  const number = Math.floor(clock.chance('identity quiz') * 1e9);
  const all = topics(player);
  const quiz: Quiz = { questions: [], solution: {}, expiresAt: clock.now() + QUIZ_MS };
  for (let index = 0; index < QUIZ_LENGTH; index += 1) {
    const [text, right, ...wrong] = all[(first + index) % all.length]!;
    const id = `question-${number}-${index}`;
    const answers = [...wrong, 'None of these'];
    answers.splice(Math.floor(clock.chance('identity answers') * 3), 0, right!);
    quiz.questions.push({
      id,
      text,
      answers: answers.map((answer, place) => ({ id: `${id}-${place}`, text: answer })),
    });
    quiz.solution[id] = `${id}-${answers.indexOf(right!)}`;
  }
  player.identity = { ...player.identity, quiz };
  return quiz;
}

/** A national id that ends in "0000" belongs to nobody we know. */
export function checkNationalId(player: Player, ssn: string): KycStatus {
  if (kycStatusOf(player) !== 'awaiting-ssn') return kycStatusOf(player);
  return settle(player, ssn.endsWith('0000') ? 'awaiting-docs' : 'awaiting-kba');
}

/** With one wrong answer, the player's papers have to tell. */
export function checkAnswers({ clock }: World, player: Player, answers: Record<string, string>): KycStatus | 'expired' {
  if (kycStatusOf(player) !== 'awaiting-kba') return kycStatusOf(player);
  const quiz = player.identity?.quiz;
  if (!quiz || quiz.expiresAt <= clock.now()) return 'expired';
  // They belong to questions that others have replaced.
  if (!Object.keys(answers).some((question) => question in quiz.solution)) return 'expired';
  const isRight = Object.entries(quiz.solution).every(([question, answer]) => answers[question] === answer);
  return settle(player, isRight ? 'approved' : 'awaiting-docs');
}

/** Without an accepted device, the player has to prove themselves in another way. */
export function checkDevice(player: Player, isAccepted: boolean): KycStatus {
  if (kycStatusOf(player) !== 'device-verification') return kycStatusOf(player);
  return settle(player, isAccepted ? 'approved' : 'awaiting-ssn');
}

/** A new name is on no paper that the operator has seen, and somebody has to look at whoever holds a public office. */
export function confirmDetails(
  player: Player,
  { hasNewName, isPepHio = false }: { hasNewName: boolean; isPepHio?: boolean },
): KycStatus {
  if (kycStatusOf(player) !== 'awaiting-reattest') return kycStatusOf(player);
  if (isPepHio) player.identity = { ...player.identity, isPepHio };
  return settle(player, hasNewName ? 'awaiting-docs' : isPepHio ? 'awaiting-review' : 'approved');
}

export function decide({ bus }: World, player: Player, status: KycStatus): void {
  settle(player, status);
  bus.emit('identity.decided', { player, status });
}

const ASKS_FOR_PICTURES: readonly KycStatus[] = ['awaiting-docs', 'awaiting-adhoc-docs', 'tethered'];

/** Somebody looks at them for a minute, and finds nothing wrong. */
export function reviewDocuments(world: World, player: Player, requestId?: string): KycStatus {
  if (!ASKS_FOR_PICTURES.includes(kycStatusOf(player))) return kycStatusOf(player);
  const documentRequests = player.identity?.documentRequests?.filter(({ id }) => id !== requestId);
  player.identity = { ...player.identity, documentRequests, reviewStartedAt: world.clock.now() };
  if (requestId && documentRequests?.length) return kycStatusOf(player);
  world.clock.after(REVIEW_MS, () => {
    if (kycStatusOf(player) === 'awaiting-review') decide(world, player, 'approved');
  });
  return settle(player, 'awaiting-review');
}

export const documentRequestsOf = ({ identity }: Player): AdhocDocRequest[] => identity?.documentRequests ?? [];
