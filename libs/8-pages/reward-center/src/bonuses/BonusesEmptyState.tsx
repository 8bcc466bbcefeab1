/*
 * Tells the player that there are no bonuses and, outside a cooling-off period, points to
 * promotions that may bring some. The active filter picks the wording and the vertical, which goes
 * back to the caller on a press; navigation is left to that caller.
 */
import { isCoolingOff$ } from '@varantis/cashier/open';
import { useValue } from '@varantis/state';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';

export type PromotionsVertical = 'casino' | 'sports';

/**
 * Keyed by the ids of the bonus filters. The promotions page names its verticals differently:
 * 'sportsbook' here becomes 'sports' there.
 */
const WORDS: Readonly<Record<string, readonly [text: string, button: string, vertical: PromotionsVertical]>> = {
  casino: ['See available casino promotions to qualify.', 'Go to Casino Promotions', 'casino'],
  sportsbook: ['See available sportsbook promotions to qualify.', 'Go to Sportsbook Promotions', 'sports'],
};
/**
 * Used for 'all' and for ids without words of their own; the undefined vertical leaves the
 * promotions filter untouched.
 */
const ANY = ['See available promotions to qualify.', 'Go to Promotions', undefined] as const;

interface BonusesEmptyStateProps {
  activeFilter: string;
  onNavigateToPromotions: (vertical?: PromotionsVertical) => void;
}

export function BonusesEmptyState({ activeFilter, onNavigateToPromotions }: BonusesEmptyStateProps) {
  const [text, button, vertical] = WORDS[activeFilter] ?? ANY;
  const isCoolingOff = useValue(isCoolingOff$);
  return (
    <View testID="bonuses-empty" className="items-center px-4 pt-8">
      <Body size="md" className="text-center">
        You do not have any bonuses.
      </Body>
      {!isCoolingOff && (
        <>
          <Body size="md" className="text-center">
            {text}
          </Body>
          <Button
            className="mt-md self-center"
            type="tertiary"
            size="sm"
            text={button}
            onPress={() => onNavigateToPromotions(vertical)}
          />
        </>
      )}
    </View>
  );
}
