/*
 * Lists the player's personal details as rows and leads from them to the flows that change them.
 * The user comes from the auth state, which is refreshed each time the screen gains focus. An
 * active hold puts a notice on top and takes the Edit button off name, email, mobile number and
 * address. The earnings rows follow at the end when their feature is on; their hook runs the
 * query, and this view just passes data and loading state on.
 */
import { formatAddress, formatCityStateZip, formatDateOfBirth, formatPhone } from '@varantis/account-flow/format';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { ViewLayout } from '@varantis/account-flow/views';
import { coolOffState$ } from '@varantis/betslip-data/store';
import { authService, useUser } from '@varantis/core-auth';
import { useValue } from '@varantis/state';
import { Callout } from '@varantis/ui/Callout';
import { useFocusEffect, useRouter } from 'expo-router';
import { useCallback } from 'react';
import { CHANGES_ON_HOLD_NOTIFICATION } from '../changes/onHold';
import { FieldRow } from './FieldRow';
import { PlayerEarningsSection } from './PlayerEarningsSection';
import { useIsPlayerEarningsEnabled, usePlayerEarnings } from './usePlayerEarnings';

const { accountFlows } = appRoutePaths;

/** The number without its country's code, whichever of the two forms it came in. */
const nationalNumber = (phone: string) => phone.replace(/\D/g, '').slice(-10);

/** Who the player is to us, and the way to change it. */
export function MyInformationView() {
  const { user } = useUser();
  const router = useRouter();
  const isEarningsEnabled = useIsPlayerEarningsEnabled();
  // Called whether or not the section is shown, as hooks must be; the query disables itself when
  // the feature is off.
  const earnings = usePlayerEarnings();
  const isOnHold = useValue(coolOffState$.isActive);
  // A change may come through long after its answer was lost.
  useFocusEffect(useCallback(() => void authService.refreshUser().catch(() => undefined), []));
  // Stands below the hooks, so that they run in the same order with and without a user.
  if (!user) return null;

  const { firstName, middleName, lastName, email, address } = user;
  // Ten digits at most: 15550100199 becomes 5550100199. The row formats them, while the change
  // flow gets them bare.
  const phone = nationalNumber(user.mobileNumber);
  // A missing part leaves no stray space: "Main St" and "12" give "Main St 12", the street alone
  // just "Main St".
  const street = formatAddress([address.street, address.houseNumber].filter(Boolean).join(' '));
  // Returns a handler instead of navigating, so it can be called while rendering.
  const open = (pathname: string, params?: Record<string, string>) => () => router.push({ pathname, params });
  // Undefined during a hold, which makes FieldRow drop its button. The password row uses `open`
  // directly and stays editable.
  const change = (...target: Parameters<typeof open>) => (isOnHold ? undefined : open(...target));
  return (
    <ViewLayout>
      {isOnHold && (
        <Callout
          status="info"
          title={CHANGES_ON_HOLD_NOTIFICATION.title}
          description={CHANGES_ON_HOLD_NOTIFICATION.description}
          showPrimaryCta={false}
          showSecondaryCta={false}
        />
      )}
      <FieldRow
        label="Name"
        value={[firstName, middleName, lastName].filter(Boolean).join(' ')}
        onEdit={change(accountFlows.changeLegalNameEnterLegalName, { firstName, lastName })}
      />
      <FieldRow label="Date of Birth" value={formatDateOfBirth(user.dateOfBirth)} />
      <FieldRow
        label="Email Address"
        value={email}
        onEdit={change(accountFlows.changeEmail, { currentEmail: email })}
      />
      <FieldRow
        label="Mobile Number"
        value={formatPhone(phone)}
        onEdit={change(accountFlows.changeMobile, { currentPhone: phone })}
      />
      <FieldRow
        label="Address"
        value={`${street}\n${formatCityStateZip(address.city, address.state, address.postCode)}`}
        onEdit={change(accountFlows.changeVerifiedAddress)}
      />
      <FieldRow label="Password" value="••••••••" onEdit={open(accountFlows.changePassword)} />
      {isEarningsEnabled && <PlayerEarningsSection {...earnings.data} isLoading={earnings.isLoading} />}
    </ViewLayout>
  );
}
