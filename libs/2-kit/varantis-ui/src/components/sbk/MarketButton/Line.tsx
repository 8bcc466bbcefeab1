import { memo, type ReactNode, useSyncExternalStore } from 'react';
import { Dimensions, Text } from 'react-native';
import { BareText, BareView } from '../../core/Bare';
import type { MarketButtonClasses } from './marketButtonStyles';

/** The names that mark an over/under row, in lower case. */
export const overUnderArr: readonly string[] = ['over', 'under'];

export const sideOf = (label: string) => overUnderArr.find((side) => label.toLowerCase().includes(side));
export const isPick = (label: string) => /pick/i.test(label);

/** From here up the app has its desktop layout. */
const DESKTOP_WIDTH = 1094;
const isDesktop = () => Dimensions.get('window').width >= DESKTOP_WIDTH;
const onResize = (changed: () => void) => {
  const subscription = Dimensions.addEventListener('change', changed);
  return () => subscription.remove();
};

/** "O 47.5" is the longest total that fits the narrowest button; "O 164.5" is set smaller, or it would lose its letter. */
const LONGEST_PLAIN_TOTAL = 4;
const smaller = { fontSize: 14 };
/** A total may use the button's padding. */
const wider = { maxWidth: 120, marginLeft: -4, marginRight: -4 };
const tighter = { ...wider, gap: 2 };

interface LineProps {
  line: string;
  lineLabel: string;
  _classes: MarketButtonClasses;
}

function Total({ side, line, _classes }: Omit<LineProps, 'lineLabel'> & { side: string }) {
  const isSpelledOut = useSyncExternalStore(onResize, isDesktop, isDesktop);
  const name = side === 'over' ? 'Over' : 'Under';
  const isLong = line.length > LONGEST_PLAIN_TOTAL;
  const style = isLong && !isSpelledOut ? smaller : undefined;
  return (
    <BareView
      testID="market-button-line-label-wrapper"
      className={_classes.lineLabelWrapper}
      style={style ? tighter : wider}
    >
      <BareText className={`${_classes.lineLabel} ${isSpelledOut ? 'vui-cut' : ''}`} style={style} numberOfLines={1}>
        {isSpelledOut ? name : name.charAt(0)}
      </BareText>
      <BareText testID="market-button-line" className={_classes.line} style={style} numberOfLines={1}>
        {line}
      </BareText>
    </BareView>
  );
}

/** The handicap or total: "+3.5", "O 47.5", "PICK". Nearly every push leaves it alone and moves only the price. */
export const Line = memo(function Line({ line, lineLabel, _classes }: LineProps) {
  const pick = isPick(lineLabel);
  if (!line && !pick) return null;
  const side = sideOf(lineLabel);
  if (side && !pick) return <Total side={side} line={line} _classes={_classes} />;
  const value = (
    <BareText testID="market-button-line" className={_classes.line} numberOfLines={1}>
      {pick ? 'PICK' : line}
    </BareText>
  );
  if (pick || !lineLabel) return value;
  return (
    <BareView testID="market-button-line-label-wrapper" className={_classes.lineLabelWrapper}>
      <BareText className={`${_classes.lineLabel} vui-cut max-w-[18px] sm:max-w-[68px]`} numberOfLines={1}>
        {lineLabel}
      </BareText>
      {value}
    </BareView>
  );
});

interface DescriptionProps extends LineProps {
  description: string;
  icon?: ReactNode;
  truncateDescription?: boolean;
}

export function Description({ description, icon, truncateDescription, ...lineProps }: DescriptionProps) {
  const { line, lineLabel, _classes } = lineProps;
  const ending = truncateDescription && (isPick(lineLabel) ? lineLabel : line || lineLabel);
  return (
    <>
      <BareView className={_classes.description}>
        {icon ? <BareView className={_classes.descriptionIcon}>{icon}</BareView> : null}
        <Text className={_classes.descriptionText} allowFontScaling={false} numberOfLines={truncateDescription ? 1 : 2}>
          {description}
        </Text>
        {/* Apart from the name, so that a long name is cut and the line never is. */}
        {ending ? <BareText className={_classes.line}>{ending}</BareText> : null}
      </BareView>
      {!truncateDescription && <Line {...lineProps} />}
    </>
  );
}
