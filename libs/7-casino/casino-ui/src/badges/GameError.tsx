import { Button } from '@varantis/ui/Button';
import type { ReactNode } from 'react';

import { CasinoLoaderTypeEnum, SovrelBackground } from '../loaders';

interface GameErrorProps {
  title: string;
  description?: string;
  isGeolocationVerified?: boolean;
  /** Nothing to press, where the surrounding view closes it. */
  hideClose?: boolean;
  closeButtonClick?: () => void;
  showBack?: boolean;
  /** A further way on, such as "Try Again". */
  children?: ReactNode;
}

/** A game that can't be shown, and the way out of it. */
export const GameError = (props: GameErrorProps) => (
  <SovrelBackground
    type={CasinoLoaderTypeEnum.Game_Loader}
    isError
    isGeolocationVerified={props.isGeolocationVerified ?? true}
    header={props.title}
    subheader={props.description}
  >
    {props.children}
    {!props.hideClose && props.closeButtonClick && (
      <Button
        text={props.showBack ? 'Back' : 'Close'}
        type="secondary"
        onPress={props.closeButtonClick}
        testID="game-error-close"
      />
    )}
  </SovrelBackground>
);
