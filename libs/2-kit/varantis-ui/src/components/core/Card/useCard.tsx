import { createRef, useState } from 'react';
import { Platform } from 'react-native';
import type { View } from 'react-native';
import { renderCardHeader } from './renderCardHeader';
import { sortCardSlots } from './sortCardSlots';
import { styles } from './styles';
import type { CardProps } from './types';

/** Open state, sorted parts and classes of a card, for both of its forms. */
export const useCard = (props: CardProps) => {
  const {
    ref,
    children,
    collapsible,
    expandable,
    maxHeight,
    initiallyOpen = true,
    title,
    description,
    actionText,
    headerDetails = [],
    headerBg,
    headerConfig,
    headingLevel,
    restrictTo,
    cardBodyClasses,
    rounded,
    bg,
    showBorder,
    borderWidth,
    showBottomBorder,
    borderColor,
    gap,
    flow,
    noPad,
    animation,
    shadow,
    isInteractive,
    allowOverflow,
    className,
    ...rest
  } = props;
  const canToggle = Boolean(collapsible || expandable);
  const [isSetOpen, setIsSetOpen] = useState(initiallyOpen);
  // Nothing could open a card that does not collapse, so its content never hides.
  const isOpen = isSetOpen || !canToggle;
  const handleHeaderClick = canToggle ? () => setIsSetOpen((was) => !was) : undefined;
  const [refs] = useState(() => ({ headerRef: createRef<View>(), footerRef: createRef<View>() }));

  const slots = sortCardSlots({
    children,
    noPad,
    isOpen,
    collapsible,
    handleHeaderClick,
    headerDetails,
    headerBg,
    restrictTo,
    ...refs,
  });
  const header = renderCardHeader({
    title,
    description,
    actionText,
    headerDetails,
    headerBg,
    headingLevel,
    isOpen,
    handleHeaderClick,
    // Over a padded body the title starts where its text does.
    headerConfig: noPad ? headerConfig : { paddingClasses: 'px-4 py-3', ...headerConfig },
    collapsible: canToggle,
    slotHeader: slots.header,
  });
  const classes = styles({
    rounded,
    bg,
    showBorder,
    borderWidth,
    showBottomBorder,
    borderColor,
    gap,
    flow,
    noPad,
    isOpen,
    animation,
    shadow,
    isInteractive,
    allowOverflow,
    _isWeb: Platform.OS === 'web',
  });
  // The sides are inset by the class table; above and below, the neighbouring parts bring their own space.
  const isLastPart = !slots.preFooter && !slots.footer;
  const inset = [!noPad && !header && !slots.subHeader && 'pt-3', !noPad && isLastPart && 'pb-3'];
  return {
    _props: {
      rest: { ...rest, ref },
      isOpen,
      expandable,
      maxHeight,
      header,
      slots,
      _classes: {
        wrapper: classes.wrapper({ class: className }),
        contents: classes.contents(),
        body: classes.body({ class: [inset, cardBodyClasses] }),
      },
    },
  };
};
