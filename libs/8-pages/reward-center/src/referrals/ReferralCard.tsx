/*
 * Draws one referral as a card: a name and an expiry text above a row of milestones joined by a
 * progress line. Helpers from the data package turn the entry into words, colours, icons and a
 * percentage. The card itself works out the ends of the line, whether the referral is over and
 * which milestone is the award.
 */
import {
  getDisplayName,
  getExpirationColor,
  getExpirationCopy,
  getMilestoneColor,
  getMilestoneIcon,
  getMilestoneLabel,
  getProgressPercent,
  isReferralExpired,
  type ReferralEntry,
} from '@varantis/reward-center-data/referrals';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

/** How far one friend has come. */
export function ReferralCard({ entry, title }: { entry: ReferralEntry; title?: string }) {
  const { milestones } = entry;
  // A completed referral is not over even when its time has run out, so its line keeps the
  // positive colour.
  const isOver = entry.progress !== 'Complete' && isReferralExpired(entry);
  const name = title ?? getDisplayName(entry);
  // The line runs from the middle of the first point to the middle of the last.
  const margin = `${50 / milestones.length}%` as const;
  // With 4 milestones each takes 25% of the row, so the margin is 12.5% on either side and the
  // line spans 75%. The filled part is a percentage of that span, not of the whole card. With a
  // single milestone the margins meet and the line has no width.
  return (
    <View testID="referral-card" className="gap-md rounded-xl border border-fg-minimal bg-bg-layer-one p-md">
      <View className="flex-row items-center justify-between gap-sm">
        <Heading size="md-bold" role="heading" aria-level={3} numberOfLines={1} className="shrink">
          {name}
        </Heading>
        <Body size="sm" className={getExpirationColor(entry)}>
          {getExpirationCopy(entry)}
        </Body>
      </View>
      <View>
        <View className="absolute h-1 rounded-full bg-bg-layer-three" style={{ top: 12, left: margin, right: margin }}>
          <View
            className={isOver ? 'h-full rounded-full bg-fg-subtle' : 'h-full rounded-full bg-status-positive'}
            style={{ width: `${getProgressPercent(milestones)}%` }}
          />
        </View>
        <View className="flex-row" role="list">
          {milestones.map((milestone, index) => {
            // The award is known by its place at the end, not by its type. The icon helper hears
            // of it only once it is complete, the colour helper in either case.
            const isAward = index === milestones.length - 1;
            // The index in the key keeps two milestones of the same `msType` apart.
            return (
              <View
                key={`${milestone.msType} ${index}`}
                role="listitem"
                accessibilityLabel={`${getMilestoneLabel(milestone)}: ${milestone.progress}`}
                className="flex-1 items-center gap-2xs"
              >
                <View className="size-7 items-center justify-center rounded-full bg-bg-layer-three">
                  <Icon
                    name={getMilestoneIcon(milestone, isAward && milestone.progress === 'Complete')}
                    size={20}
                    color={getMilestoneColor(milestone, isOver, isAward)}
                    decorative
                  />
                </View>
                <Body size="xs" color="fg-moderate" className="px-2xs text-center">
                  {getMilestoneLabel(milestone)}
                </Body>
              </View>
            );
          })}
        </View>
      </View>
    </View>
  );
}
