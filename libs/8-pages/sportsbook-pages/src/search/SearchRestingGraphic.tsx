/*
 * Draws the notices that take the place of search results: the resting page, an empty result and a
 * failed search. All of them share one layout and one illustration, in which only the mark inside
 * the lens and its colour vary. The wording depends on the variant and on whether the search was
 * limited to a context, and the buttons hand the next step back to the caller.
 */
import { brandDisplayName } from '@varantis/core-buildtime-config';
import { Button } from '@varantis/ui/Button';
import { Body, Heading } from '@varantis/ui/Typography';
import { memo, type ReactNode } from 'react';
import { View } from 'react-native';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { useSvgColors } from '../competitionList/MarketsNotAvailable';

/** What the lens shows: a rising line, a cross or an exclamation mark. */
const marks = {
  resting: 'M107 79l9-10 7 6 12-14M127 61h8v8',
  'no-results': 'M112 61l18 18M130 61l-18 18',
  failed: 'M121 58v14M121 82v.1',
};

/** A magnifier over a card of markets. */
function Illustration({ mark }: { mark: keyof typeof marks }) {
  const colors = useSvgColors();
  // Shapes are painted in order, so the lens has to follow the card to cover the rows behind it.
  // The marks use the same 200 by 140 coordinates: the cross runs from 112 to 130 across and from
  // 61 to 79 down, which centres it on the lens at 121, 70. The last stroke of the exclamation
  // mark is only 0.1 long; its round caps turn it into a dot.
  return (
    <View aria-hidden>
      <Svg width={200} height={140} viewBox="0 0 200 140">
        <Circle cx={100} cy={70} r={66} fill={colors.bgLayerTwo} />
        <Rect x={22} y={26} width={124} height={88} rx={10} fill={colors.bgDefault} stroke={colors.fgMinimal} />
        {[46, 70, 94].map((y) => (
          <G key={y} fill={colors.fgMinimal}>
            <Circle cx={40} cy={y} r={7} />
            <Rect x={53} y={y - 3} width={32} height={6} rx={3} />
            <Rect x={108} y={y - 8} width={28} height={16} rx={4} />
          </G>
        ))}
        <G fill="none" strokeLinecap="round" strokeLinejoin="round">
          <Path d="M144 93l24 24" stroke={colors.bqBrand} strokeWidth={11} />
          <Circle cx={121} cy={70} r={30} fill={colors.bgDefault} stroke={colors.bqBrand} strokeWidth={6} />
          <Path d={marks[mark]} stroke={mark === 'resting' ? colors.bgPrimary : colors.fgSubtle} strokeWidth={5} />
        </G>
      </Svg>
    </View>
  );
}

/**
 * An empty result and a failure appear in answer to something the player did, so they are
 * announced as alerts; the resting notice is not.
 */
function Notice(props: { mark: keyof typeof marks; title: string; text: string; children?: ReactNode }) {
  return (
    <View
      testID="sportsbook-search-graphic"
      className="w-full max-w-[400px] items-center gap-md self-center px-lg py-xl"
    >
      <Illustration mark={props.mark} />
      <View role={props.mark === 'resting' ? undefined : 'alert'} className="w-full gap-xs">
        <Heading size="lg-bold" role="heading" aria-level={2} className="text-center">
          {props.title}
        </Heading>
        <Body size="md" color="fg-moderate" className="text-center">
          {props.text}
        </Body>
      </View>
      {props.children && <View>{props.children}</View>}
    </View>
  );
}

interface SearchRestingGraphicProps {
  variant?: 'resting' | 'no-results';
  contextName?: string;
  onClearContext?: () => void;
}

function wording({ variant, contextName }: SearchRestingGraphicProps) {
  // Checked first, so a context name never changes the resting text. For "no-results", a context
  // named "Tennis" gives "NO RESULTS FOUND IN Tennis", and without a name the general wording
  // follows.
  if (variant === 'resting') {
    return {
      title: 'DISCOVER YOUR NEXT BET',
      text: `Explore ${brandDisplayName} by searching for teams, players, or markets.`,
    };
  }
  if (contextName) {
    return {
      title: `NO RESULTS FOUND IN ${contextName}`,
      text: 'You can broaden your search to explore results in other sports.',
    };
  }
  return { title: 'NO RESULTS FOUND', text: 'We couldn’t find any matches. Please adjust your search and try again.' };
}

/**
 * Memoised, so the search page can redraw without drawing the illustration again as long as the
 * props stay the same. The button needs both a context name and a way to clear it.
 */
export const SearchRestingGraphic = memo(function SearchRestingGraphic({
  variant = 'resting',
  contextName,
  onClearContext,
}: SearchRestingGraphicProps) {
  return (
    <Notice mark={variant} {...wording({ variant, contextName })}>
      {!!contextName && onClearContext && (
        <Button size="lg" text="Search All Sports" onPress={() => onClearContext()} />
      )}
    </Notice>
  );
});

export function SearchFailure({ onRetry }: { onRetry: () => void }) {
  return (
    <Notice mark="failed" title="SEARCH IS UNAVAILABLE" text="We couldn’t complete your search. Please try again.">
      <Button size="lg" text="Try Again" onPress={onRetry} />
    </Notice>
  );
}
