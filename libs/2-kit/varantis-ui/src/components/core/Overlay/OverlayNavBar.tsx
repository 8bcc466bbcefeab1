/*
 * Draws the top row of the panel: the title in the middle, a back button at the left and a close
 * button at the right, each only when asked for. The two buttons are laid over the row, so the
 * title stays centred whichever of them is there, and its side padding keeps it clear of them. The
 * close button runs the shared dismissal, the back button the caller's own onBack.
 */
import { isValidElement, type ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '../Button/Button';
import { NewButtons } from '../Button/NewButtons';
import { Typography } from '../Typography/Typography';
import { useOverlayContext } from './OverlayContext';

const FAMILIES = ['display', 'heading', 'body'] as const;

/** "heading-lg-bold" names a type family and a size of it. */
function splitNavTitleSize(size: string): { variant: (typeof FAMILIES)[number]; size: string } {
  // `heading-lg-bold` gives heading and `lg-bold`. An unknown family falls back to display but
  // keeps the rest as its size, and `body` alone gets the size `md-bold`.
  const [family, ...rest] = size.split('-');
  return { variant: FAMILIES.find((name) => name === family) ?? 'display', size: rest.join('-') || 'md-bold' };
}

const isText = (value: ReactNode): value is string | number => typeof value === 'string' || typeof value === 'number';

function NavTitle({ title, size }: { title: ReactNode; size: string }) {
  // An element is shown as it is; upper case and the limit of one line apply to text only.
  if (isValidElement(title) || !isText(title)) return title;
  const type = splitNavTitleSize(size);
  return (
    <Typography variant={type.variant} size={type.size as never} className="text-center" numberOfLines={1}>
      {String(title).toUpperCase()}
    </Typography>
  );
}

export function OverlayNavBar() {
  const {
    showClose,
    stayOpen,
    mustBeRead,
    showBack,
    onBack,
    navTitle,
    navTitleSize = 'display-md-bold',
    handleClose,
    _computedIds,
  } = useOverlayContext();
  // stayOpen outweighs showClose, which OverlayFrame turns on by default.
  const hasClose = Boolean(showClose && !stayOpen);
  // Only null and undefined count as no title, so a 0 is still shown.
  const hasTitle = navTitle !== null && navTitle !== undefined;
  if (!hasClose && !showBack && !hasTitle) return null;
  // It may come up in the middle of a question that can wait after all.
  const CloseCorner = mustBeRead ? NewButtons : View;
  return (
    <View
      role="none"
      accessibilityElementsHidden={false}
      importantForAccessibility="yes"
      className="-mb-2 min-h-6 w-full flex-row items-center justify-center"
    >
      {hasTitle ? (
        <View id={_computedIds.titleId.id} className="flex-1 items-center px-10">
          <NavTitle title={navTitle} size={navTitleSize} />
        </View>
      ) : null}
      {showBack ? (
        <View className="absolute left-4">
          <Button
            type="tertiary"
            size="xs"
            leftIcon="icon_ui_chevron_left"
            hitSlop={12}
            accessibilityLabel={typeof navTitle === 'string' ? `Back, ${navTitle}` : 'Back'}
            disabled={!onBack}
            onPress={onBack}
          />
        </View>
      ) : null}
      {hasClose ? (
        <CloseCorner className="absolute right-4">
          <Button
            type="tertiary"
            size="xs"
            leftIcon="icon_ui_x"
            hitSlop={12}
            accessibilityLabel="Close"
            accessibilityHint="Dismisses the dialog"
            {..._computedIds.closeCtaId}
            onPress={handleClose}
          />
        </CloseCorner>
      ) : null}
    </View>
  );
}
