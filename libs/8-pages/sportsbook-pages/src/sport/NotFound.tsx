import { ROUTES } from '@varantis/sportsbook-shared';
import { PageNotice } from '@varantis/sportsbook-shared/pageNotice';
import { useRouter } from 'expo-router';

interface NotFoundProps {
  what: 'Sport' | 'Competition' | 'Collection';
  /** The page lies above the menu in the same stack, where navigating would open a second menu. */
  isAboveMenu?: boolean;
}

/** For a link to what the menu of sports doesn't have, or no longer. */
export function NotFound({ what, isAboveMenu }: NotFoundProps) {
  const router = useRouter();
  const menu = ROUTES.ALL_SPORTS.path();
  return (
    <PageNotice
      title={`${what} Not Found`}
      description="It may be out of season, or the link is old."
      action={{
        text: 'Browse All Sports',
        onPress: () => (isAboveMenu ? router.dismissTo(menu) : router.navigate(menu)),
      }}
    />
  );
}
