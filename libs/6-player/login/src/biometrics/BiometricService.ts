/*
 * Ties together three places of state: the secure store holds the credentials, the preference
 * store holds the on/off flag, the scope of the credentials' owner and the prompt answers, and
 * biometricState mirrors the flag in memory. Methods that change the flag await ensureInitialized
 * first, so the initial load can't overwrite their change. Logging in is handed to
 * loginWithStoredCredentials, which calls back into disableBiometric when the stored credentials
 * turn out to be of no use. Clean-up steps run through attempt, so that one failing store doesn't
 * stop the rest.
 */
import { biometricState, isWeb, sessionState, type LoginCredentials } from '@varantis/core-auth';
import type { KeyValueStorage } from '@varantis/storage';
import { attempt } from './attempt';
import type {
  BiometricCapability,
  BiometricDisableReason,
  BiometricDisableResult,
  BiometricLoginOutcome,
} from './biometricTypes';
import type { BiometricAdapter } from './deviceAdapter';
import { DISABLE_RULES } from './disableRules';
import { fireBiometricAnalyticsEvent } from './fireBiometricAnalyticsEvent';
import { loginWithStoredCredentials } from './loginWithStoredCredentials';
import { PromptPreferences, userScope, type PromptFlag } from './promptPreferences';
import { StoredCredentials } from './storedCredentials';

/**
 * Login with a fingerprint or a face: keeps the player's credentials in the device's keystore and
 * logs in with them once the device has recognised its owner.
 */
export class BiometricService {
  private readonly credentials: StoredCredentials;
  private readonly prompts: PromptPreferences;
  /**
   * Null before the first load and again after a failed one. In between, callers share the same
   * promise and the flag is read once.
   */
  private loading: Promise<void> | null = null;

  constructor(
    private readonly adapter: BiometricAdapter,
    secureStore: KeyValueStorage,
    private readonly preferences: KeyValueStorage,
  ) {
    this.credentials = new StoredCredentials(secureStore);
    this.prompts = new PromptPreferences(preferences);
  }

  ensureInitialized(): Promise<void> {
    // Any value but 'true', a missing one included, means off. A failed read resolves all the same
    // and leaves isEnabled as it was, so awaiting callers carry on.
    this.loading ??= this.preferences.get('enabled').then(
      (value) => biometricState.isEnabled.set(value === 'true'),
      () => {
        // The next caller tries again.
        this.loading = null;
      },
    );
    return this.loading;
  }

  /**
   * A failing store rejects here, whereas shouldSuppressSavePrompt and hasBeenAskedToSave turn a
   * failed read into false.
   */
  readPromptPreference = (flag: PromptFlag, username?: string) => this.prompts.read(flag, username);
  writePromptPreference = (flag: PromptFlag, value: 'true' | 'false', username?: string) =>
    this.prompts.write(flag, value, username);
  clearPromptPreferencesForScope = (scope: string) => this.prompts.clearForScope(scope);

  async getCapability(): Promise<BiometricCapability> {
    // The three questions run side by side, and one rejection rejects the whole call.
    const [isAvailable, type, isEnrolled] = await Promise.all([
      this.adapter.hasHardware(),
      this.adapter.getBiometricType(),
      this.adapter.isEnrolled(),
    ]);
    return { isAvailable, type, isEnrolled };
  }

  async enableBiometric(credentials: LoginCredentials): Promise<{ success: boolean }> {
    await this.ensureInitialized();
    // With hardware present the owner has to confirm first; a refused prompt leaves the stored
    // credentials and the flag untouched.
    if (await this.adapter.hasHardware()) {
      const answer = await this.adapter.authenticate('Confirm to enable biometric login');
      if (!answer.success) return { success: false };
    } else if (isWeb()) {
      // A browser has no keystore either: a password never stays there.
      return { success: false };
    }
    // Credentials go first: if the keystore rejects, the flag is not yet on, neither in memory nor
    // in the preferences.
    await this.credentials.write(credentials);
    biometricState.isEnabled.set(true);
    await this.preferences.set('enabled', 'true');
    // Stores the normalised owner rather than the typed name: 'Player One ' becomes
    // 'player%20one'. hasStoredCredentialsOf and the prompt keys use the same form.
    await this.preferences.set('creds_username', userScope(credentials.username));
    fireBiometricAnalyticsEvent({ name: 'biometric_enabled', source: 'settings' });
    return { success: true };
  }

  async disableBiometric(reason: BiometricDisableReason): Promise<BiometricDisableResult> {
    await this.ensureInitialized();
    const { credentials, preferences } = this;
    const checkFailed = 'CoreAuth: Failed to check stored credentials during disable:';
    // A failed check yields undefined and so counts as nothing stored.
    const hadStoredCredentials = (await attempt(checkFailed, credentials.exist)) ?? false;
    // Has to be read before the flag is cleared below, or it would be true on every call.
    const alreadyDisabled = !biometricState.isEnabled.peek();
    // Read before the key is removed, because resetPrompts still needs the scope at the end.
    const storedScope = await attempt(null, () => preferences.get('creds_username'));
    const { noticeKind, forgetsCredentials } = DISABLE_RULES[reason];

    // When the player switches it off in settings the credentials stay, so reEnableBiometric can
    // turn it on again without writing them anew.
    if (hadStoredCredentials && forgetsCredentials) {
      await attempt('CoreAuth: Failed to remove stored credentials during disable:', credentials.remove);
      await attempt('CoreAuth: Failed to remove stored credential username during disable:', () =>
        preferences.remove('creds_username'),
      );
    }
    // Memory changes before storage, so biometric login is off for this run even if persisting
    // fails.
    biometricState.isEnabled.set(false);
    await attempt('CoreAuth: Failed to persist disabled state:', () => preferences.set('enabled', 'false'));

    const isCallout = noticeKind === 'callout_with_session_suppress';
    // Only ever set here: a later silent disable clears the pending callout below but leaves the
    // prompt suppressed.
    if (isCallout) sessionState.promptSuppressedThisSession = true;
    biometricState.resetCalloutPending.set(isCallout);

    if (forgetsCredentials) {
      await this.resetPrompts(storedScope, 'CoreAuth: Failed to clear user-scoped prompt flags:');
    }
    fireBiometricAnalyticsEvent({ name: 'biometric_disabled', reason, source: 'settings' });
    return { hadStoredCredentials, noticeKind, alreadyDisabled };
  }

  async loginWithBiometric(): Promise<BiometricLoginOutcome> {
    return loginWithStoredCredentials({
      adapter: this.adapter,
      credentials: this.credentials,
      ensureInitialized: () => this.ensureInitialized(),
      // Whichever login failure leads here, the reason is the same, so its rule removes the
      // credentials and raises the callout.
      disable: () => this.disableBiometric('stale_credentials_detected'),
    });
  }

  /**
   * Writes no credentials and relies on those kept earlier. A failure to persist 'enabled' rejects
   * and skips the prompt resets; the resets themselves are best effort.
   */
  async reEnableBiometric(): Promise<void> {
    await this.ensureInitialized();
    biometricState.isEnabled.set(true);
    await this.preferences.set('enabled', 'true');
    await attempt(null, () => this.prompts.write('stop_asking', 'false'));
    await attempt(null, () => this.prompts.write('already_asked', 'false'));
    const scope = await attempt(null, () => this.preferences.get('creds_username'));
    if (scope) await attempt(null, () => this.prompts.clearForScope(scope));
    fireBiometricAnalyticsEvent({ name: 'biometric_re_enabled', source: 'settings' });
  }

  hasStoredCredentials = (): Promise<boolean> => this.credentials.exist();

  /** Several players may share the device, and what is stored logs in only one of them. */
  async hasStoredCredentialsOf(username: string): Promise<boolean> {
    const isStored = await this.credentials.exist();
    // Both sides are in scope form, so letter case and outer spaces don't matter. The owner is
    // looked up only if something is stored.
    return isStored && (await this.preferences.get('creds_username')) === userScope(username);
  }

  async clearStoredCredentials(username?: string): Promise<void> {
    await this.ensureInitialized();
    const storedScope = await attempt(null, () => this.preferences.get('creds_username'));
    // The name only chooses whose prompt answers are reset, with a blank one falling back to the
    // stored owner. The credentials are removed either way.
    const scope = username?.trim() ? userScope(username) : storedScope;
    await attempt('CoreAuth: Failed to remove stored credentials:', this.credentials.remove);
    await this.resetPrompts(scope, 'CoreAuth: Failed to clear user-scoped save-prompt flags:');
    await attempt('CoreAuth: Failed to clear stored credential username key:', () =>
      this.preferences.remove('creds_username'),
    );
  }

  /**
   * Without a name, or with a blank one, these four use the device-wide flag.
   */
  shouldSuppressSavePrompt = (username?: string) => this.prompts.isSet('stop_asking', username);
  setSuppressSavePrompt = (username?: string) => this.prompts.write('stop_asking', 'true', username);
  hasBeenAskedToSave = (username?: string) => this.prompts.isSet('already_asked', username);
  setAskedToSave = (username?: string) => this.prompts.write('already_asked', 'true', username);

  /**
   * Compares exactly, unlike hasStoredCredentialsOf: a name in other letter case doesn't match.
   * Nothing stored or a failed read gives false.
   */
  async storedCredentialsMatch(username: string, password: string): Promise<boolean> {
    const stored = await attempt(null, () => this.credentials.read());
    return stored ? stored.username === username && stored.password === password : false;
  }

  /**
   * Resets the device-wide answers, then the user's if the scope is known. Flags are set to
   * 'false' rather than removed, which isSet reads the same way.
   */
  private async resetPrompts(scope: string | undefined, scopeWarning: string): Promise<void> {
    await attempt('CoreAuth: Failed to clear stop-asking flag:', () => this.prompts.write('stop_asking', 'false'));
    await attempt('CoreAuth: Failed to clear already-asked flag:', () => this.prompts.write('already_asked', 'false'));
    if (scope) await attempt(scopeWarning, () => this.prompts.clearForScope(scope));
  }
}
