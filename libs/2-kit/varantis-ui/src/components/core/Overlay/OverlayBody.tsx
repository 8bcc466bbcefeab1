/*
 * Lays out the content between title and list: media, slot, body and footer, in that order. Loose
 * text in them is put into a Body with the overlay's text class, also inside fragments, while
 * other elements pass through untouched. The title and the disclaimer reuse OverlayBox for fields
 * of their own.
 */
import { Children, cloneElement, Fragment, isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { cx } from '../../../styling/cx';
import { Body } from '../Typography/Typography';
import { OVERLAY_LAYOUT } from './constants';
import { useOverlayContext } from './OverlayContext';

/**
 * toArray already drops null, undefined and booleans; an empty string would otherwise count as
 * content.
 */
const partsOf = (node: ReactNode) => Children.toArray(node).filter((part) => part !== '');
const isText = (part: ReactNode) => typeof part === 'string' || typeof part === 'number';

/** A bare text is an error on a phone and has no theme colour in a browser. `Pay {amount} now` is three of them. */
function withTextInBody(node: ReactNode, className: string): ReactNode[] {
  const parts = partsOf(node);
  return parts.map((part, index) => {
    if (isValidElement<{ children?: ReactNode }>(part) && part.type === Fragment) {
      return cloneElement(part, undefined, withTextInBody(part.props.children, className));
    }
    if (!isText(part)) return part;
    // The first text of a run draws the whole run: `Pay ` at index 0 takes the amount and ` now`
    // with it, and those two yield null here.
    if (isText(parts[index - 1])) return null;
    const end = parts.findIndex((later, position) => position > index && !isText(later));
    return (
      <Body key={index} size="md" className={className}>
        {parts.slice(index, end < 0 ? undefined : end)}
      </Body>
    );
  });
}

/** A plain box around a field of the content, or nothing for an absent one. */
export function OverlayBox({ children }: { children?: ReactNode }) {
  const { _classes } = useOverlayContext();
  return partsOf(children).length > 0 ? <View>{withTextInBody(children, _classes.text)}</View> : null;
}

function BodyContent({ body }: { body: ReactNode }) {
  const { _classes, _computedIds } = useOverlayContext();
  const parts = partsOf(body);
  // Without this an empty body would pass `every` below and leave an empty Body.
  if (parts.length === 0) return null;
  if (parts.every(isText)) {
    return (
      <Body size="md" className={cx(_classes.body, _classes.text)} {..._computedIds.bodyId}>
        {body}
      </Body>
    );
  }
  return (
    <View className={_classes.body} style={{ gap: OVERLAY_LAYOUT.contentGap }} {..._computedIds.bodyId}>
      {withTextInBody(body, _classes.text)}
    </View>
  );
}

/**
 * Children win over content.body unless nothing in them would show, as with `{false}`.
 */
export function OverlayBody({ children }: { children?: ReactNode }) {
  const { media, slot, body, footer } = useOverlayContext().content;
  return (
    <>
      <OverlayBox>{media}</OverlayBox>
      <OverlayBox>{slot}</OverlayBox>
      <BodyContent body={partsOf(children).length > 0 ? children : body} />
      <OverlayBox>{footer}</OverlayBox>
    </>
  );
}
