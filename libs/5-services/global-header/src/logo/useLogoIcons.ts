import { vuiBrand } from '@varantis/core-buildtime-config';
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import type { LogoIcon } from '@varantis/ui/GlobalHeader';
import { isAtOrBelow } from '../contentRoute/surfacePaths';
import { useContentRoute } from '../contentRoute/useContentRoute';
import { casinoJurisdictionLogos, headerLogo, jurisdictionLogos, quenmarkLogo } from './logoTables';

/** A state's responsible-gaming logo takes the place of the general one: nobody needs to read it twice. */
export function getLogoIcons(jurisdictionCode: string | null, isCasino: boolean): LogoIcon[] {
  const added = (isCasino ? casinoJurisdictionLogos : jurisdictionLogos)[jurisdictionCode ?? ''] ?? [];
  const hasOwnRgIcon = added.some((icon) => icon.isRgIcon);
  return [...headerLogo.icons.filter((icon) => !(icon.isRgIcon && hasOwnRgIcon)), ...added];
}

/** The logos for the state and surface at hand; brands with a theme of their own take the theme's. */
export function useLogoIcons(): LogoIcon[] | undefined {
  const { jurisdictionCode } = useCurrentJurisdiction();
  const { path } = useContentRoute();
  if (vuiBrand === 'quenmark') return quenmarkLogo;
  return vuiBrand === 'vrn' ? getLogoIcons(jurisdictionCode, isAtOrBelow(path, '/casino')) : undefined;
}
