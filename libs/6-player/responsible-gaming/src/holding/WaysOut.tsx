import { authService } from '@varantis/core-auth';
import { linkOpenedTopic, messageBus } from '@varantis/core-data-stream';
import { Button, useIsAnswerable } from '@varantis/ui/Button';
import { Link } from '@varantis/ui/Link';
import { Body } from '@varantis/ui/Typography';
import { router } from 'expo-router';
import { View } from 'react-native';
import { ACCOUNT_PATHS, openAccountMenu } from '@varantis/account-flow/menu';

interface WaysOutProps {
  /** The player's answer was refused, or none comes: they may have to wait for days. */
  isStuck: boolean;
  logOut?: string;
}

/** An open deposit, too, which the player can't reach to close it. A payment under way goes on without its sheet. */
const makeWay = (pathname: string) => messageBus.emit(linkOpenedTopic, { pathname, mustShow: true });

function openWithdrawal(): void {
  makeWay('/withdraw');
  router.push('/withdraw');
}

function openLimits(path: string): void {
  makeWay('/account');
  openAccountMenu(path);
}

/**
 * Stands in whatever holds a player until they have answered. They can log out at any time, also while a request is on
 * its way, and whoever is stuck still gets at their money, their limits and the self-exclusion.
 */
export const WaysOut = ({ isStuck, logOut = 'Not now, log me out' }: WaysOutProps) => (
  // They come up by themselves, and a tap may be meant for what was there before.
  <View className="gap-xs" pointerEvents={useIsAnswerable(String(isStuck)) ? 'auto' : 'box-only'}>
    {isStuck ? (
      <Body size="sm" color="fg-moderate" className="text-center">
        {'Meanwhile you can still '}
        <Link inline size="sm" color="fg-primary" onPress={openWithdrawal}>
          withdraw
        </Link>
        {', '}
        <Link
          inline
          size="sm"
          color="fg-primary"
          onPress={() => openLimits(ACCOUNT_PATHS.responsibleGaming.gamingLimits)}
        >
          set limits
        </Link>
        {' or '}
        <Link
          inline
          size="sm"
          color="fg-primary"
          onPress={() => openLimits(ACCOUNT_PATHS.responsibleGaming.selfExclusion)}
        >
          exclude yourself
        </Link>
        .
      </Body>
    ) : null}
    <Button fluid type="minimal" text={logOut} onPress={() => void authService.logout().catch(() => {})} />
  </View>
);
