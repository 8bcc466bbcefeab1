import { removeSelection } from '@varantis/betslip-data';
import { betslipStore$, type StraightModel } from '@varantis/betslip-data/store';
import { oddsSettingsModalVisible$ } from '@varantis/global-header';
import { useValue } from '@varantis/state';
import { Badge } from '@varantis/ui/Badge';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { ScrollView, View } from 'react-native';

function EmptyBetslip() {
  return (
    <View className="items-center gap-2xs px-lg py-2xl">
      <View className="mb-sm size-16 items-center justify-center rounded-full bg-bg-primary-minimal">
        <Icon name="icon_ui_receipt" size={28} color="fg-primary" decorative />
      </View>
      <Body size="md-bold">Your betslip is empty</Body>
      <Body size="sm" color="fg-moderate" className="text-center">
        Select any odds to add a bet.
      </Body>
    </View>
  );
}

function Selection({ straight }: { straight: StraightModel }) {
  const { selectionId, selectionName, marketName, eventName } = straight;
  return (
    <View role="listitem" className="flex-row items-start gap-xs border-t border-border-subtle py-sm pr-xs pl-md">
      <View className="min-w-0 flex-1">
        <Body size="md-bold">{selectionName}</Body>
        <Body size="sm">{marketName}</Body>
        <Body size="xs" color="fg-moderate">
          {eventName}
        </Body>
      </View>
      <Button
        type="minimal"
        size="sm"
        leftIcon="icon_ui_x"
        accessibilityLabel={`Remove ${selectionName}`}
        onPress={() => removeSelection(selectionId)}
      />
    </View>
  );
}

/** The card in the desktop's right column: as high as what it holds, and no higher than the window. */
export function BetslipPanel() {
  const straights = useValue(betslipStore$.straights);
  return (
    <View
      role="complementary"
      aria-label="Betslip"
      className="max-h-full overflow-hidden rounded-lg border border-border-moderate bg-bg-default"
    >
      <View className="h-12 flex-row items-center gap-xs border-b border-border-moderate px-md">
        <Body size="lg-bold" role="heading" aria-level={2}>
          Betslip
        </Body>
        {straights.length > 0 && (
          <View>
            <Badge type="strong" shape="round" status="accent" text={String(straights.length)} />
          </View>
        )}
        <Link size="sm-bold" className="ml-auto min-h-8" onPress={() => oddsSettingsModalVisible$.set(true)}>
          Odds Settings
        </Link>
      </View>
      {straights.length === 0 ? (
        <EmptyBetslip />
      ) : (
        <ScrollView className="-mt-px">
          <View role="list">
            {straights.map((straight) => (
              <Selection key={straight.selectionId} straight={straight} />
            ))}
          </View>
        </ScrollView>
      )}
    </View>
  );
}
