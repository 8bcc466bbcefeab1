import { z } from 'zod';

import { createChannel } from '../bus/createChannel';

/** The quick-play feature declares its further topics on this channel. */
export const quickPlayChannel = createChannel('quickPlay');

export const quickPlayFeatureEnabledTopic = quickPlayChannel.topic('feature.enabled', { schema: z.object({}) });
export const quickPlayFeatureDisabledTopic = quickPlayChannel.topic('feature.disabled', { schema: z.object({}) });

/** Persistent storage: "true" or "false"; a missing value means on. */
export const QUICK_PLAY_STORAGE_KEY = 'quickplay_enabled';
