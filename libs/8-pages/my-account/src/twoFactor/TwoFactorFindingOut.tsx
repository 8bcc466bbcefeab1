/*
 * Words the notice for a two-factor change whose outcome is still unknown; `NonNullable` makes
 * callers rule out the empty case first.
 */
import { useUnknownTwoFactorChange } from '@varantis/core-auth/mfa';
import { FindingOut } from '@varantis/responsible-gaming/outcomes';

export const TwoFactorFindingOut = ({ isOn, isOverdue }: NonNullable<ReturnType<typeof useUnknownTwoFactorChange>>) => (
  <FindingOut
    what={`Two-Factor Authentication is ${isOn ? 'on' : 'off'}`}
    isOverdue={isOverdue}
    advice="Check your connection. “Two-Factor Authentication” under “Preferences” shows what holds."
  />
);
