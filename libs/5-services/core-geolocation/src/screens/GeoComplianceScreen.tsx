/*
 * Draws the location modal from the store's state and lets the player act on it. The state and the
 * retry count are first frozen into settled, whose scenario picks the text and the main button in
 * explain. A retry goes back through the store's checkLocation, and its result returns as a new
 * state, which is explained in turn, closes the modal after a success, or moves on to the error
 * route. The exits run through useDialogExit, so that rival triggers navigate only once.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { monitoring } from '@varantis/core-monitoring';
import { openUrl, permissions, settleWithin } from '@varantis/platform';
import { LAYER_Z_INDEX } from '@varantis/ui/Layer';
import { Overlay, type OverlayContent } from '@varantis/ui/Overlay';
import { useEffect, useEffectEvent, useState } from 'react';
import { Linking, Platform } from 'react-native';
import { fetchDialogCode } from '../routes/fetchDialogCode';
import { GEO_ERROR_ROUTE_PATH } from '../routes/paths';
import { hasSdkCode } from '../sdk/sdkErrors';
import type { UseGeo } from '../store/createGeoCompliance';
import { useGeoCompliance } from '../store/defaultInstance';
import { getGeoModalScenario, type GeoModalScenarioType } from '../store/scenarios';
import type { CheckOutcome, GeoComplianceCheckReason } from '../store/types';
import { detectPlcOs, regionGeoComplianceHelpUrl, regionGeoSoftwareDownloadUrl } from './helpLinks';
import { extractTroubleshooterMessages, resolveModalCopy, type ModalCopyOverrides } from './modalCopy';
import { useDialogExit } from './useDialogExit';

const IN_BOUNDS_COPY = { title: 'Location verified', body: 'Your location has been verified.', cta: 'OK' };
const SOFTWARE_UNAVAILABLE_HELP_FALLBACK_BODY =
  'Visit our help center for instructions on installing Player Location Check (PLC) for your region.';
const BROWSER_SETTINGS_HINTS = [
  'Open the site settings next to your browser’s address bar and allow Location.',
  'Turn on location services for your browser in your device’s settings.',
];
const VERIFIED_AUTO_CLOSE_MS = 1000;
const RETRYABLE_TYPES: readonly GeoModalScenarioType[] = ['unknown', 'network-error', 'out-of-bounds'];
/** A browser's question stays open for as long as the player ignores it. */
const PERMISSION_TIMEOUT_MS = 30_000;

interface GeoComplianceScreenProps {
  useGeo?: UseGeo;
  copy?: { modal?: ModalCopyOverrides };
  retryReason?: GeoComplianceCheckReason;
  errorRoutePath?: string;
}

async function handleOpenLocationSettings(scenario: GeoModalScenarioType): Promise<void> {
  const details = { screen: '/geo-compliance', scenario, target: 'location-settings' };
  monitoring.recordBreadCrumb('GeoCompliance:UserOpenSettings', details);
  try {
    if (Platform.OS === 'android') await Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS');
    else await permissions.openSettings();
  } catch {
    // The text tells the way there too.
  }
}

const icon = (name: string, color = 'fg-primary') => ({ name, size: '2xl', color }) as const;

/** Says why the location is not verified, and offers what can be done about it. */
export function GeoComplianceScreen(props: GeoComplianceScreenProps) {
  const {
    useGeo = useGeoCompliance,
    copy,
    retryReason = 'MANUAL_REFRESH',
    errorRoutePath = GEO_ERROR_ROUTE_PATH,
  } = props;
  const { state, unknownRetryCount, incrementUnknownRetry, checkLocation } = useGeo();
  const { jurisdictionCode } = useCurrentJurisdiction();
  const [isRetrying, setIsRetrying] = useState(false);
  const [hasRetried, setHasRetried] = useState(false);
  const [showsBrowserHints, setShowsBrowserHints] = useState(false);
  // The local flag covers the time between the press and the store's own "checking", and lasts
  // until checkLocation calls back.
  const isBusy = isRetrying || state.status === 'checking';
  const isVerified = state.status === 'in-bounds';

  // While a check runs, the last explanation stays, so that nothing jumps under the player's finger.
  const [settled, setSettled] = useState({ state, unknownRetryCount });
  // Setting state during render makes React start over before anything is drawn, and the
  // comparison ends the loop once both agree. The count is compared too: the third press on an
  // unknown failure raises it from 2 to 3 at once, but the text without a Retry waits until the
  // check is over.
  if (!isBusy && (settled.state !== state || settled.unknownRetryCount !== unknownRetryCount)) {
    setSettled({ state, unknownRetryCount });
  }
  const type = getGeoModalScenario(settled.state, settled.unknownRetryCount)?.type;
  // With nothing to explain, as when getGeoModalScenario finds no scenario for a settled state,
  // the dialog draws nothing and leaves at once.
  const isEmpty = !isVerified && !isBusy && !type;
  const { isFocused, close, replaceWith } = useDialogExit(
    isVerified ? VERIFIED_AUTO_CLOSE_MS : isEmpty ? 0 : undefined,
  );

  // A retry that still finds the player in no state at all ends in the error modal, which says just that.
  const isNowhere = hasRetried && !isBusy && state.status === 'out-of-bounds' && state.reason === 'INVALID_LOCATION';
  const showErrorModal = useEffectEvent(() => replaceWith(errorRoutePath));
  useEffect(() => {
    if (!isNowhere || !isFocused) return undefined;
    // A new retry or a loss of focus while the code loads runs the cleanup, and the late answer
    // then replaces nothing.
    let isWanted = true;
    fetchDialogCode(errorRoutePath).then(
      () => isWanted && showErrorModal(),
      () => {}, // This modal stays, with its Retry.
    );
    return () => void (isWanted = false);
  }, [isNowhere, isFocused, errorRoutePath]);

  function retry(): Promise<CheckOutcome> {
    setIsRetrying(true);
    // Stays set for the life of the screen: a modal that opens on INVALID_LOCATION shows its own
    // text first, and only a retry leads on to the error modal.
    setHasRetried(true);
    // Resolves with the outcome, so that askForPermission can look for an SDK code in it.
    return new Promise((resolve) =>
      checkLocation(retryReason, (outcome) => {
        setIsRetrying(false);
        resolve(outcome);
      }),
    );
  }

  async function askForPermission() {
    // Silence counts as a refusal that may be asked again, so on a phone the settings do not open
    // on a player who is still reading.
    const unanswered = { granted: false, canAskAgain: true };
    const { granted, canAskAgain } = await settleWithin(
      () => permissions.ask('location'),
      PERMISSION_TIMEOUT_MS,
      unanswered,
    );
    // The system counts an approximate location as granted; only the SDK tells that it is not enough.
    if (granted && !hasSdkCode(await retry(), 'PERMISSIONS_NOT_GRANTED')) return;
    // Reached after a refusal, silence or too coarse a grant. A browser gets the hints for all
    // three; a phone opens the settings for the coarse grant and for a final refusal, and
    // otherwise does nothing.
    if (!permissions.canOpenSettings) setShowsBrowserHints(true);
    else if (granted || !canAskAgain) await permissions.openSettings();
  }

  function explain(scenario: GeoModalScenarioType): OverlayContent {
    const content: OverlayContent = {
      ...resolveModalCopy(scenario, jurisdictionCode, copy?.modal),
      icon: icon('icon_ui_location'),
      list: extractTroubleshooterMessages('metadata' in settled.state && settled.state.metadata),
      secondaryButton: { onPress: close },
    };
    // Later spreads win, so the changes replace even copy that the caller overrode.
    const withAction = (onPress: () => void, changes?: OverlayContent) => ({
      ...content,
      ...changes,
      primaryButton: { onPress, loading: isBusy },
    });

    if (RETRYABLE_TYPES.includes(scenario)) {
      return withAction(() => {
        if (scenario === 'unknown') incrementUnknownRetry();
        void retry();
      });
    }
    if (scenario === 'permission-denied') {
      return withAction(
        () => void askForPermission().catch(() => {}),
        showsBrowserHints ? { list: BROWSER_SETTINGS_HINTS } : {},
      );
    }
    if (scenario === 'location-services-off') {
      // A browser has no settings page that could be opened.
      if (!permissions.canOpenSettings)
        return withAction(() => void retry(), { list: BROWSER_SETTINGS_HINTS, primaryCta: 'Retry' });
      return withAction(() => void handleOpenLocationSettings(scenario));
    }
    // The scenario left over is unknown-exhausted, whose main label is null: the modal can only be
    // closed.
    if (scenario !== 'software-unavailable') return content;
    const region = { state: jurisdictionCode ?? '' };
    const os = detectPlcOs();
    // Null on a system without an installer or in a state without an id; the button then leads to
    // the help page, and text and label change with it.
    const installer = os && regionGeoSoftwareDownloadUrl({ ...region, os });
    return withAction(
      () => void openUrl(installer ?? regionGeoComplianceHelpUrl(region), { browser: 'system' }),
      installer ? {} : { body: SOFTWARE_UNAVAILABLE_HELP_FALLBACK_BODY, primaryCta: 'Help Center' },
    );
  }

  function getContent(): OverlayContent {
    if (isVerified) {
      const { title, body, cta } = IN_BOUNDS_COPY;
      const tick = icon('icon_ui_checkmark_circle', 'status-positive');
      return { icon: tick, title, body, primaryCta: cta, primaryButton: { onPress: close } };
    }
    if (type) return explain(type);
    // Reached when the modal opens during a check, before any scenario has settled.
    const title = 'Checking your location.';
    return { icon: icon('icon_ui_location'), title, secondaryCta: 'Close', secondaryButton: { onPress: close } };
  }

  if (!isFocused || isEmpty) return null;
  return (
    <Overlay
      open
      type="modal"
      size="lg"
      textAlign="center"
      ctaInline={false}
      showClose={false}
      dataQa="geo-compliance-modal"
      zIndex={LAYER_Z_INDEX.notice}
      onOpenChange={close}
      content={getContent()}
    />
  );
}
