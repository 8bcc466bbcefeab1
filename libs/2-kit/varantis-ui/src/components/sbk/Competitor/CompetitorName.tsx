/*
 * Draws the texts of a competitor: name, rank and description. The horizontal name picks between a
 * whole, a short and a three-letter form by estimating how wide each word is, since the text
 * itself isn't measured. The caller passes the room in points, and `fittingForm` turns it into an
 * index into `FORMS`. When an opponent is given, both sides are judged and the shorter result
 * counts, so a pair reads alike. The vertical name skips all this and relies on its line clamp.
 */
import { BareView } from '../../core/Bare';
import { cx } from '../../../styling/cx';
import { Body } from '../../core/Typography/Typography';
import type { TypographyProps } from '../../core/Typography/useTypography';
import { parseTypographyType } from '../BetLeg/legText';
import { chooseNames } from './names';
import type { CompetitorNameProps, CompetitorVariant } from './types';

const textAlignMap = { left: '', center: 'text-center', right: 'text-right' };

const DEFAULT_TEXT = 'heading-xs';
/**
 * A larger clamp is treated by `linesOf` as no clamp at all.
 */
const MOST_LINES = 4;
/** Of the condensed face at the default size, on the generous side. */
const LETTER_WIDTH = 6.5;
/**
 * Taken off the room just for the crowding check in `fittingForm`; the other checks use the full
 * room.
 */
const SCORE_ROOM = 48;
const SPACE = 3;
const TINY = 40;

/**
 * `letters` needs the `g` flag, or `match` would find the first hit alone. No hit gives null,
 * counted as 0.
 */
const count = (word: string, letters: RegExp) => word.match(letters)?.length ?? 0;

/** In points, as LETTER_WIDTH is. */
const widthOf = (word: string) =>
  1 + word.length * 7 - count(word, /[ijl]/g) * 4 - count(word, /[frt]/g) * 3 + count(word, /[mw]/gi) * 3;

/** A name is broken between its words, so the longest of them has to fit. */
const longestWord = (name: string) => Math.max(...name.split(/\s/).map(widthOf));

/**
 * Fills lines word by word, as text wraps. "Miami Riptide" has words of 34 and 39: in a room of 80
 * they take 34 + 3 + 39 = 76 and one line, in a room of 60 two lines. A single word wider than the
 * room still counts as one line, which is why `longestWord` is checked apart. Just plain spaces
 * split, so words tied by a no-break space stay together.
 */
function countLines(name: string, room: number): number {
  let lines = 1;
  let used = 0;
  for (const word of name.split(' ').map(widthOf)) {
    if (used > 0 && used + word > room) {
      lines += 1;
      used = 0;
    }
    used += word + SPACE;
  }
  return lines;
}

/**
 * 2 stays 2, while null, 0 and 5 give undefined.
 */
const linesOf = (lineClamp?: number | null) => (lineClamp && lineClamp <= MOST_LINES ? lineClamp : undefined);

export const TypographyFromType = ({ type, ...props }: TypographyProps & { type: string }) => {
  const { Typography, size } = parseTypographyType(type);
  return <Typography {...props} size={size} />;
};

export const Rank = ({ rank, forcedReadableToken }: Pick<CompetitorNameProps, 'rank' | 'forcedReadableToken'>) => (
  <Body tag="span" size="xs-bold" color={forcedReadableToken ?? 'fg-moderate'} className="min-w-2">
    {rank}
  </Body>
);

/** As scoreboards shorten players: by the surname. */
const lettersOf = (name: string) =>
  name
    .replace(/\s*\(.*/, '')
    .split(/\s/)
    .at(-1)!
    .slice(0, 3)
    .toUpperCase();

type Names = ReturnType<typeof chooseNames>;
/**
 * Ordered from longest to shortest, because the sides are compared by index and the highest one
 * wins.
 */
const FORMS = ['name', 'short', 'letters'] as const;

/** Which of `FORMS` has room. The score stands beside the room, yet a whole name next to it looks crowded. */
function fittingForm({ name, short, letters }: Names, room: number, lines: number, hasScore?: boolean): number {
  // "Miami Riptide" is 13 letters, so 84.5 points. Beside a score, one line in a room of 130
  // leaves 82 and the name is crowded; a room of 140 leaves 92 and it stays whole.
  const isCrowded = hasScore && name.length * LETTER_WIDTH > (room - SCORE_ROOM) * lines;
  const isTight = isCrowded || countLines(name, room) > lines;
  // Letters are the last resort, taken when even one word of the chosen form is wider than the
  // room. A side without letters never asks for them.
  if (letters && longestWord(isTight ? short : name) > room) return 2;
  return isTight ? 1 : 0;
}

interface HorizontalProps extends CompetitorNameProps {
  /** What the name has to itself; undefined until it is measured. */
  room?: number;
  hasScore?: boolean;
}

export const CompetitorNameHorizontal = (props: HorizontalProps) => {
  const { textSize = DEFAULT_TEXT, rank, inverse, scoreStacked, room, hasScore, forcedReadableToken, opponent } = props;
  const names = chooseNames(props);
  const lines = scoreStacked ? 1 : linesOf(props.lineClamp);
  // The opponent's names are chosen with this side's `force`, so that both are compared in the
  // same form.
  const sides = opponent ? [names, chooseNames({ ...opponent, force: props.force })] : [names];
  const form =
    room === undefined || !lines ? 0 : Math.max(...sides.map((side) => fittingForm(side, room, lines, hasScore)));
  // A player's three figures of a tennis score leave a small phone's row this little.
  const isTiny = room !== undefined && hasScore && room < TINY && longestWord(names.short) > room;
  // A side without letters of its own gets them from its surname, but just in a tiny room.
  // "Okafor" is 37 wide, so in a room of 35 beside a score it becomes "OKA".
  const letters = names.letters ?? (isTiny ? lettersOf(names.short) : undefined);
  // The opponent may push the form to letters while this side has none; the short name then stands
  // in.
  const text = (form === 2 || isTiny ? letters : names[FORMS[form]!]) ?? names.short;
  const textAlign = props.textAlign ?? (inverse && !scoreStacked ? 'right' : 'left');
  return (
    <BareView
      className={cx(
        'items-center gap-2xs',
        inverse ? 'flex-row-reverse' : 'flex-row',
        textAlign === 'center' && 'justify-center',
        scoreStacked && 'w-16 justify-end',
      )}
    >
      {!!rank && <Rank rank={rank} forcedReadableToken={forcedReadableToken} />}
      <TypographyFromType
        type={textSize}
        tag="span"
        numberOfLines={text === letters ? 1 : lines}
        ellipsizeMode="tail"
        color={forcedReadableToken}
        className={cx('min-w-0 shrink', textAlignMap[textAlign])}
      >
        {text}
      </TypographyFromType>
    </BareView>
  );
};

/**
 * Shows the whole form whatever its length, cut after two lines unless a valid clamp is given.
 */
export const CompetitorNameVertical = (props: CompetitorNameProps) => (
  <TypographyFromType
    type={props.textSize ?? DEFAULT_TEXT}
    tag="span"
    numberOfLines={linesOf(props.lineClamp) ?? 2}
    color={props.forcedReadableToken}
    className="text-center"
  >
    {chooseNames(props).name}
  </TypographyFromType>
);

interface DescriptionProps extends Pick<CompetitorNameProps, 'inverse' | 'forcedReadableToken'> {
  description?: string;
  variant?: CompetitorVariant;
}

export const CompetitorDescription = ({ description, inverse, variant, forcedReadableToken }: DescriptionProps) =>
  description ? (
    <Body
      tag="span"
      size="xs"
      numberOfLines={1}
      color={forcedReadableToken}
      className={variant === 'vertical' ? 'mt-0.5 text-center' : inverse ? 'text-right' : 'text-left'}
    >
      {description}
    </Body>
  ) : null;
