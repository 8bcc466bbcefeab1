import { trackSelectLocationJurisdictionSelected } from '@varantis/account-flow/analytics';
import type { AccountViewProps } from '@varantis/account-flow/menu';
import { ViewLayout } from '@varantis/account-flow/views';
import {
  getCurrentJurisdiction,
  getSortedJurisdictionOptions,
  selectJurisdiction,
  useCurrentJurisdiction,
} from '@varantis/core-jurisdiction';
import { Callout } from '@varantis/ui/Callout';
import { ListRow } from '@varantis/ui/ListRow';

/** The state whose rules and offer apply. For a player who is logged in, a choice is a matter of their accounts. */
export function SelectLocationView({ notification, onDismissNotification, navigationContext }: AccountViewProps) {
  const { jurisdictionCode } = useCurrentJurisdiction();

  const pick = (code: string) => {
    trackSelectLocationJurisdictionSelected(code);
    selectJurisdiction(code);
    // A player who is asked about an account there may well stay, and finds this list again.
    if (getCurrentJurisdiction()?.jurisdictionCode === code) navigationContext?.navigateToRoot();
  };

  return (
    <ViewLayout>
      {notification ? (
        <Callout
          announce
          status={notification.status}
          title={notification.title}
          description={notification.description}
          showDescription={Boolean(notification.description)}
          showDismiss
          onClose={onDismissNotification}
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      ) : null}
      {getSortedJurisdictionOptions().map(({ code, label }) => (
        <ListRow
          key={code}
          label={label}
          labelProps={{ size: 'md' }}
          tick={{ size: 'xs' }}
          selected={code === jurisdictionCode}
          onPress={() => pick(code)}
        />
      ))}
    </ViewLayout>
  );
}
