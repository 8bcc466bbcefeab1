/*
 * Lays out a sheet with an icon, a title, a list of texts and one button, all taken from its
 * props. It neither reports nor closes anything by itself; both are left to the caller's handlers.
 */
import { SheetOverlay } from '@varantis/sign-up-journey/views';
import { Button } from '@varantis/ui/Button';
import { Icon } from '@varantis/ui/Icon';
import { Body, Heading } from '@varantis/ui/Typography';
import { View } from 'react-native';

interface ExplanationSheetProps {
  /**
   * Leaving it out means open, which suits a caller that mounts the sheet only while it is needed.
   */
  open?: boolean;
  /** Begins the names of its parts in tests. */
  id: string;
  title: string;
  /**
   * Each testID is also the React key of its text, so it must be unique within the list.
   */
  texts: readonly { text: string; testID: string }[];
  button: string;
  buttonTestID: string;
  /**
   * The sheet doesn't call onClose after this, so a button that should close it must do so in this
   * handler.
   */
  onButton: () => void;
  onClose: () => void;
}

/** Says why the law makes us ask a question. */
export const ExplanationSheet = (props: ExplanationSheetProps) => (
  <SheetOverlay
    open={props.open ?? true}
    showClose
    accessibilityLabel={props.title}
    onOpenChange={(isOpen) => !isOpen && props.onClose()}
  >
    <View className="w-full items-center gap-md pb-sm">
      <Icon id={`${props.id}-icon`} name="icon_ui_info" size="3xl" color="fg-moderate" decorative />
      <Heading size="xl-bold" role="heading" aria-level={2} className="text-center" testID={`${props.id}-title`}>
        {props.title}
      </Heading>
      {props.texts.map(({ text, testID }) => (
        <Body key={testID} size="sm" className="text-center" testID={testID}>
          {text}
        </Body>
      ))}
      <Button fluid text={props.button} testID={props.buttonTestID} onPress={props.onButton} />
    </View>
  </SheetOverlay>
);
