import { observable } from '@varantis/state';
import { fetchWithTimeout } from '../client/fetchWithTimeout';
import type { AwsWafConfig } from './awsWafConfig';
import type { AwsWafTokenProvider } from './tokenProvider';

type ChallengeStatus = 'none' | 'open' | 'solving' | 'failed';

/** What the challenge window shows. */
export const challenge$ = observable<{ status: ChallengeStatus }>({ status: 'none' });

interface Running {
  config: AwsWafConfig;
  settled: Promise<void>;
  solved: () => void;
  abandoned: (error: Error) => void;
}

let running: Running | undefined;

function close(settle: (each: Running) => void): void {
  const ending = running;
  running = undefined;
  challenge$.status.set('none');
  if (ending) settle(ending);
}

/** The player says they are no machine; the service decides. */
export async function solveChallenge(): Promise<void> {
  const current = running;
  if (!current || challenge$.status.peek() === 'solving') return;
  challenge$.status.set('solving');
  let accepted = false;
  try {
    const address = current.config.captchaScriptUrl.replace(/\/[^/]*$/, '');
    const response = await fetchWithTimeout(`${address}/solve`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ apiKey: current.config.captchaApiKey }),
    });
    accepted = response.ok;
  } catch {
    accepted = false;
  }
  if (running !== current) return;
  if (accepted) close((each) => each.solved());
  else challenge$.status.set('failed');
}

/**
 * The requests that wait for the answer fail as given up: the gateway has passed none of them on. The next one may
 * be challenged again.
 */
export const abandonChallenge = (): void =>
  close((each) => each.abandoned(Object.assign(new Error('The challenge was left unsolved'), { name: 'AbortError' })));

/** Requests that are challenged together wait for one and the same window. */
export class ChallengeHandler {
  constructor(
    private readonly config: AwsWafConfig,
    private readonly tokens: AwsWafTokenProvider,
  ) {}

  async handleChallenge(_response: Response): Promise<void> {
    if (!this.config.captchaEnabled) {
      this.tokens.renew?.();
      return;
    }
    if (!running) {
      let solved = () => {};
      let abandoned: (error: Error) => void = () => {};
      const settled = new Promise<void>((resolve, reject) => {
        solved = resolve;
        abandoned = reject;
      });
      running = { config: this.config, settled, solved, abandoned };
      challenge$.status.set('open');
    }
    await running.settled;
    this.tokens.renew?.();
  }
}
