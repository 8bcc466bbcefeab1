/*
 * Lists the signed-in player's personal data, one row per field, with the earnings section below
 * when it is enabled. The values come from the user record and are formatted here. Rows that can
 * be changed push a route of the account flows, some with the current value as a parameter, so the
 * editing itself happens on other screens.
 */
import { formatAddress, formatCityStateZip, formatDateOfBirth, formatPhone } from '@varantis/account-flow/format';
import { appRoutePaths } from '@varantis/account-flow/routes';
import { ViewLayout } from '@varantis/account-flow/views';
import { useUser } from '@varantis/core-auth';
import { useRouter, type Href } from 'expo-router';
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
  const earnings = usePlayerEarnings();
  // This has to stay below the hooks: returning before one of them would change their number
  // between renders once the user arrives or leaves.
  if (!user) return null;

  const { firstName, middleName, lastName, email, address } = user;
  // Ten digits without punctuation go both to the display and to the change flow: '+1 555 010
  // 0199' becomes 15550100199 and then 5550100199.
  const phone = nationalNumber(user.mobileNumber);
  // Dropping empty parts before joining avoids a stray space when there is no house number.
  const street = formatAddress([address.street, address.houseNumber].filter(Boolean).join(' '));
  // Returns a handler instead of navigating, so calling it during render is harmless and the push
  // happens on the press.
  const open = (pathname: string, params?: Record<string, string>) => () => router.push({ pathname, params } as Href);
  return (
    <ViewLayout>
      <FieldRow
        label="Name"
        value={[firstName, middleName, lastName].filter(Boolean).join(' ')}
        onEdit={open(accountFlows.changeLegalNameEnterLegalName, { firstName, lastName })}
      />
      <FieldRow label="Date of Birth" value={formatDateOfBirth(user.dateOfBirth)} />
      <FieldRow label="Email Address" value={email} onEdit={open(accountFlows.changeEmail, { currentEmail: email })} />
      <FieldRow
        label="Mobile Number"
        value={formatPhone(phone)}
        onEdit={open(accountFlows.changeMobile, { currentPhone: phone })}
      />
      <FieldRow
        label="Address"
        value={`${street}\n${formatCityStateZip(address.city, address.state, address.postCode)}`}
        onEdit={open(accountFlows.changeVerifiedAddress)}
      />
      <FieldRow label="Password" value="••••••••" onEdit={open(accountFlows.changePassword)} />
      {isEarningsEnabled && <PlayerEarningsSection {...earnings.data} isLoading={earnings.isLoading} />}
    </ViewLayout>
  );
}
