/*
 * Runs speech recognition on a device object that is null where there is none. A start subscribes
 * to three events and then opens the device; an end, an error, a failed start or a stop brings the
 * status back to idle and removes the listeners. Permission is a separate call, which
 * startListening doesn't make itself.
 */
import { getSpeechDevice } from './speechDevice';
import type { SpeechDevice, SpeechPermission, SpeechService } from './types';

type Subscription = { remove(): void };

/** The device's speech recognition as one channel with at most one session. */
export class DeviceSpeechService implements SpeechService {
  private status: 'idle' | 'listening' = 'idle';
  private resultSubscription?: Subscription;
  private endSubscription?: Subscription;
  private errorSubscription?: Subscription;

  constructor(private readonly device: SpeechDevice | null = getSpeechDevice()) {}

  /** Whether the device recognises speech at all; where it doesn't, no microphone is offered. */
  static isAvailable(): boolean {
    return getSpeechDevice() !== null;
  }

  /**
   * 'undetermined' covers both a missing device and a refusal that may be asked again; 'denied' is
   * final.
   */
  async requestPermissions(): Promise<SpeechPermission> {
    if (!this.device) return 'undetermined';
    const { granted, canAskAgain } = await this.device.requestPermissionsAsync();
    if (granted) return 'granted';
    return canAskAgain ? 'undetermined' : 'denied';
  }

  startListening(onResult: (transcript: string) => void, onEnd?: () => void): void {
    const { device } = this;
    // A start during a session is ignored along with its callbacks; the running session keeps the
    // first ones.
    if (this.status === 'listening') return;
    // Without a device the session ends at once, so a caller waiting for `onEnd` isn't left
    // hanging.
    if (!device) {
      onEnd?.();
      return;
    }
    this.cleanup();
    this.status = 'listening';

    const finish = () => {
      onEnd?.();
      this.status = 'idle';
      // With the listeners gone, an 'end' that follows an 'error' can't call `onEnd` a second
      // time.
      this.cleanup();
    };
    const fail = (code?: string, message?: string) => {
      console.warn('Speech recognition error:', code, message);
      finish();
    };
    this.resultSubscription = device.addListener('result', ({ results }) => {
      const transcript = results[0]?.transcript;
      // Empty transcripts are held back, so they can't blank out what was heard before.
      if (transcript) onResult(transcript);
    });
    this.endSubscription = device.addListener('end', finish);
    this.errorSubscription = device.addListener('error', ({ error, message }) => fail(error, message));
    // A start that throws takes the same way out as an 'error' event, so `onEnd` still runs.
    try {
      device.start({ lang: 'en-US', interimResults: true, continuous: false, iosTaskHint: 'search' });
    } catch (error) {
      fail('start', (error as Error).message);
    }
  }

  /**
   * Doesn't call `onEnd` itself, and results or an 'end' arriving after the cleanup find no
   * listener.
   */
  stopListening(): void {
    if (this.status !== 'listening') return;
    this.status = 'idle';
    this.device?.stop();
    this.cleanup();
  }

  getStatus(): 'idle' | 'listening' {
    return this.status;
  }

  /**
   * May be called repeatedly; it touches neither the status nor the device.
   */
  cleanup(): void {
    this.resultSubscription?.remove();
    this.endSubscription?.remove();
    this.errorSubscription?.remove();
    this.resultSubscription = this.endSubscription = this.errorSubscription = undefined;
  }
}
