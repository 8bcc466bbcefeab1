import {
  ErrorCode,
  OpenFeatureEventEmitter,
  ProviderEvents,
  StandardResolutionReasons,
  type EvaluationContext,
  type JsonValue,
  type Provider,
  type ResolutionDetails,
} from '@openfeature/web-sdk';
import type { FetchFunction } from '@varantis/core-networking';
import { evaluateAll, evaluateOneByOne, type FlagValues } from './remoteEvaluation';

interface VarantisOFREPProviderOptions {
  baseUrl: string;
  fetchImplementation: FetchFunction;
  /** Asked for one by one where the service can't evaluate all flags at once. */
  keys?: readonly string[];
}

const changedKeys = (before: FlagValues, after: FlagValues): string[] =>
  [...new Set([...before.keys(), ...after.keys()])].filter(
    (key) => JSON.stringify(before.get(key)) !== JSON.stringify(after.get(key)),
  );

/** Holds the flags of one context. Readers get what it holds; only `evaluate` asks the service. */
export class VarantisOFREPProvider implements Provider {
  readonly metadata = { name: 'VarantisOFREPProvider' };
  readonly runsOn = 'client' as const;
  readonly events = new OpenFeatureEventEmitter();
  /** True from the service's first answer on, whatever fails later. */
  hasBeenReady = false;

  private baseUrl: string;
  private readonly send: FetchFunction;
  private readonly keys: readonly string[];
  private context: EvaluationContext = {};
  private values: FlagValues = new Map();
  private etag: string | null = null;
  /** Answers to older questions are dropped: they are about another place. */
  private question = 0;
  private latest: { question: number; answer: Promise<string[]> } | undefined;
  private failed = false;

  constructor({ baseUrl, fetchImplementation, keys = [] }: VarantisOFREPProviderOptions) {
    this.baseUrl = baseUrl;
    this.send = fetchImplementation;
    this.keys = keys;
  }

  getBaseUrl(): string {
    return this.baseUrl;
  }

  setBaseUrl(url: string): void {
    this.baseUrl = url;
  }

  /** Readers are back at their defaults until the next answer. */
  invalidateCache(): void {
    this.question += 1;
    this.values = new Map();
    this.etag = null;
  }

  async initialize(context: EvaluationContext = {}): Promise<void> {
    this.context = context;
    await this.evaluate();
  }

  async onContextChange(_before: EvaluationContext, context: EvaluationContext): Promise<void> {
    this.context = context;
    // The mark belongs to the answer for the old context.
    this.etag = null;
    await this.evaluate();
  }

  /** Evaluates again for the same context. A failure is told as an event and leaves the values. */
  async refresh(): Promise<void> {
    const wasFailed = this.failed;
    try {
      const flagsChanged = await this.evaluate();
      if (wasFailed && !this.failed) this.events.emit(ProviderEvents.Ready);
      if (flagsChanged.length > 0) this.events.emit(ProviderEvents.ConfigurationChanged, { flagsChanged });
    } catch (error) {
      this.events.emit(ProviderEvents.Error, { message: (error as Error).message });
    }
  }

  async onClose(): Promise<void> {
    this.invalidateCache();
  }

  resolveBooleanEvaluation(key: string, fallback: boolean): ResolutionDetails<boolean> {
    return this.resolve(key, fallback, 'boolean');
  }

  resolveStringEvaluation(key: string, fallback: string): ResolutionDetails<string> {
    return this.resolve(key, fallback, 'string');
  }

  resolveNumberEvaluation(key: string, fallback: number): ResolutionDetails<number> {
    return this.resolve(key, fallback, 'number');
  }

  resolveObjectEvaluation<T extends JsonValue>(key: string, fallback: T): ResolutionDetails<T> {
    return this.resolve(key, fallback, 'object');
  }

  private resolve<T extends JsonValue>(key: string, fallback: T, type: string): ResolutionDetails<T> {
    const value = this.values.get(key);
    if (value === undefined) return { value: fallback, reason: StandardResolutionReasons.DEFAULT };
    if (typeof value !== type) {
      return { value: fallback, reason: StandardResolutionReasons.ERROR, errorCode: ErrorCode.TYPE_MISMATCH };
    }
    return { value: value as T, reason: StandardResolutionReasons.TARGETING_MATCH };
  }

  private evaluate(): Promise<string[]> {
    this.question += 1;
    const answer = this.ask(this.question);
    this.latest = { question: this.question, answer };
    return answer;
  }

  /** Gives the keys whose values have changed. */
  private async ask(question: number): Promise<string[]> {
    const { baseUrl, context } = this;
    try {
      let answer = await evaluateAll(this.send, baseUrl, context, this.etag);
      if (answer === 'missing') answer = await evaluateOneByOne(this.send, baseUrl, context, this.keys);
      if (question !== this.question) return this.newerAnswer(question);
      this.failed = false;
      this.hasBeenReady = true;
      if (answer === 'unchanged') return [];
      const changed = changedKeys(this.values, answer.values);
      this.values = answer.values;
      this.etag = answer.etag;
      return changed;
    } catch (error) {
      if (question !== this.question) return this.newerAnswer(question);
      this.failed = true;
      throw error;
    }
  }

  /** Whoever waits for an outdated answer waits on, or "ready" would come before any flag. */
  private async newerAnswer(question: number): Promise<string[]> {
    return this.latest && this.latest.question > question ? this.latest.answer : [];
  }
}
