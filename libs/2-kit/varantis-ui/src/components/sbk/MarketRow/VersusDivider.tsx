/*
 * Draws a "vs" label with a thin line after it, either as a block of its own or with no height
 * between two rows. The props pick variants, and the resolved slots become the class names of
 * plain views. The spacers at both ends have set widths and the line grows into what they leave.
 */
import { memo } from 'react';
import { BareView } from '../../core/Bare';
import { tv } from '../../../styling/tv';
import { Heading } from '../../core/Typography';
import { looksOf } from '../Teams';

/**
 * The empty variants `sport` and `selectionsLength` style nothing alone; they exist so that the
 * compound entries can match on them. A compound entry applies only when all its conditions hold:
 * outside block mode two selections ask for w-2/3 where the plain variant has w-1/2. `hasScore`
 * has no false case, so without a score the spacer keeps its base w-2.
 */
const versusDividerStyles = tv({
  slots: {
    wrapper: 'pointer-events-none flex flex-row items-center',
    logoSpacer: 'w-11',
    vsLabel: 'mr-2 h-4 justify-center',
    line: 'relative top-[1.5px] h-px flex-grow bg-fg-minimal',
    scoreSpacer: 'w-2',
  },
  variants: {
    asBlock: { true: { wrapper: 'w-full py-[2px]' }, false: { wrapper: 'relative bottom-0 h-0 w-1/2' } },
    hasLogo: { true: {}, false: { logoSpacer: 'w-0' } },
    hasScore: { true: { scoreSpacer: 'w-12' } },
    sport: { tennis: {}, default: {} },
    selectionsLength: { 1: {}, 2: {}, 3: {} },
  },
  compoundVariants: [
    { asBlock: false, selectionsLength: 2, class: { wrapper: 'w-2/3' } },
    { asBlock: false, selectionsLength: 1, class: { wrapper: 'w-3/4' } },
    { asBlock: true, hasLogo: true, hasScore: true, class: { logoSpacer: 'w-9' } },
    { sport: 'tennis', hasScore: true, class: { scoreSpacer: 'w-22' } },
  ],
});

interface VersusDividerProps {
  show?: boolean;
  /** Takes a line of its own; otherwise it has no height and lies between two rows. */
  asBlock?: boolean;
  hasLogo?: boolean;
  hasScore?: boolean;
  sport?: string;
  selectionsLength?: 1 | 2 | 3;
  className?: string;
}

export const VersusDivider = memo(function VersusDivider(props: VersusDividerProps) {
  // `selectionsLength` has no default. Left out, it matches no compound entry, and a divider
  // outside block mode stays at half width.
  const { show = false, asBlock = false, hasLogo = true, hasScore = false, selectionsLength } = props;
  if (!show) return null;
  // The variant follows the number of figures in the sport's looks, not its name, so another sport
  // with three figures gets the wide score spacer too.
  const sport = looksOf(props.sport).hasThreeFigures ? 'tennis' : 'default';
  const classes = versusDividerStyles({ asBlock, hasLogo, hasScore, sport, selectionsLength });
  return (
    <BareView className={classes.wrapper({ class: props.className })}>
      {hasLogo && <BareView className={classes.logoSpacer()} />}
      <BareView className={classes.vsLabel()}>
        <Heading size="xs" color="fg-moderate" tag="div">
          vs
        </Heading>
      </BareView>
      <BareView className={classes.line()} />
      <BareView className={classes.scoreSpacer()} />
    </BareView>
  );
});
