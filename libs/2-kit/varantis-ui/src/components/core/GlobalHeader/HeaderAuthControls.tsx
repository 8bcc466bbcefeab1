/*
 * Draws the login state at the end of either header layout. The caller sets the sizes, small on
 * phones and medium in wide windows, while labels and button types come from auth or from the
 * defaults here.
 */
import { Button } from '../Button/Button';
import { AvatarItem } from '../HeaderItem/AvatarItem';
import type { TypographySize } from '../Typography/typographyMap';
import type { HeaderAuth } from './types';

const onDark = { type: 'onDark' } as const;

interface HeaderAuthControlsProps {
  auth?: HeaderAuth;
  testID: string;
  size: 'sm' | 'md';
  avatarSize: number;
  initialsSize: TypographySize;
}

/** The player's avatar, or the two ways in; nothing while nobody says which. */
export function HeaderAuthControls({ auth, testID, size, avatarSize, initialsSize }: HeaderAuthControlsProps) {
  if (!auth) return null;
  if (auth.isLoggedIn) {
    // A logged in player without an avatar gets nothing, even if onLogin is set.
    return auth.avatar ? (
      <AvatarItem avatar={auth.avatar} size={avatarSize} headingSize={initialsSize} testID={`${testID}-avatar`} />
    ) : null;
  }
  // The defaults fill in undefined fields. The wide layout sets both button types beforehand, so a
  // page's own types take effect in the mobile layout only.
  const {
    onLogin,
    onJoin,
    loginLabel = 'Log in',
    joinLabel = 'Join',
    loginButtonType = 'primary',
    joinButtonType = 'ghost',
  } = auth;
  // Login and join depend on their own handlers, so one can stand without the other.
  return (
    <>
      {onLogin && (
        <Button
          testID={`${testID}-login-button`}
          text={loginLabel}
          type={loginButtonType}
          size={size}
          className="self-center"
          onPress={onLogin}
        />
      )}
      {onJoin && (
        <Button
          testID={`${testID}-join-button`}
          text={joinLabel}
          type={joinButtonType}
          size={size}
          forceReadability={onDark}
          className="self-center"
          onPress={onJoin}
        />
      )}
    </>
  );
}
