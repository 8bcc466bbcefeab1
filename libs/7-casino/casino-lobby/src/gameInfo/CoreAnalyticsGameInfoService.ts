/*
 * Checks what is known of a game and then puts an event about it on the message bus. Both methods
 * check before they emit, so a game that fails sends nothing and the caller gets a
 * GameInfoServiceError with the code VALIDATION_ERROR.
 */
import { analyticsEventTopic, analyticsScreenViewTopic } from '@varantis/casino-bridge/topics';
import { messageBus } from '@varantis/core-data-stream';
import { GameInfoServiceError } from '@varantis/game-launcher/gameInfo';
import { z } from 'zod';

/**
 * An empty string fails just as a missing one does.
 */
const text = z.string().min(1);
const ScreenView = z.object({ gameId: text, name: text });
const ViewItem = ScreenView.extend({
  supplierName: text,
  supplierDisplayName: z.string().nullish(),
  gameType: text,
});

function checked<Schema extends z.ZodType>(schema: Schema, input: z.input<Schema>, what: string): z.output<Schema> {
  const result = schema.safeParse(input);
  if (result.success) return result.data;
  const message = `Analytics ${what} validation failed: ${result.error.message}`;
  throw new GameInfoServiceError(message, 'VALIDATION_ERROR', result.error);
}

/** Tells analytics which game a player looks at. */
export class CoreAnalyticsGameInfoService {
  trackViewItem(game: z.input<typeof ViewItem>): void {
    const { gameId, name, supplierName, supplierDisplayName, gameType } = checked(ViewItem, game, 'view_item');
    // The brand is the supplier's display name, or supplierName where that is null or missing. An
    // empty display name passes the check and is sent as it is, since ?? replaces only null and
    // undefined.
    messageBus.emit(analyticsEventTopic, {
      name: 'view_item',
      event: {
        name: 'view_item',
        item_id: gameId,
        item_name: name,
        item_brand: supplierDisplayName ?? supplierName,
        item_category: gameType,
        quantity: 1,
      },
    });
  }

  trackScreenView(game: z.input<typeof ScreenView>): void {
    const { gameId, name } = checked(ScreenView, game, 'screen_view');
    messageBus.emit(analyticsScreenViewTopic, {
      screen: `Casino Game Info - ${name}`,
      screenClass: 'GameInfoContent',
      custom: { quick_name: 'casino_game_info.viewed', game_id: gameId, game_name: name },
    });
  }
}
