import { logEvent, registerAttributionSource, registerOneLinkReceiver } from '@varantis/core-analytics';
import { getClickIds } from './attribution/clickIds';
import { getPersistedDeeplinkParams } from './attribution/deeplinkParams';
import { OneLinkHandler } from './oneLink/OneLinkHandler';
import { registerDeeplinkAnalytics } from './telemetry/deeplinkEvents';

// Analytics lies below this library and asks it through these places. They are filled as soon as
// anyone uses links: the link that launched the app is the first thing worth reporting.
registerDeeplinkAnalytics(logEvent);
registerAttributionSource({ getClickIds, getPersistedDeeplinkParams });
registerOneLinkReceiver(OneLinkHandler);
