import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { KeyboardAvoidingView, Platform, ScrollView, View } from 'react-native';

const Embedded = createContext(false);

export const useIsEmbedded = () => useContext(Embedded);

/** For a page inside a sheet: in a wide browser window no page around it scrolls there. */
export const EmbeddedPages = ({ children }: { children: ReactNode }) => <Embedded value>{children}</Embedded>;

/** Ends above the keyboard, on a page that begins below the header and not at the screen's edge. */
function AboveKeyboard({ children }: { children: ReactNode }) {
  const frame = useRef<View>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={frame}
      className="flex-1"
      onLayout={() => frame.current?.measureInWindow((_left, windowTop) => setTop(windowTop))}
    >
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} className="flex-1">
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

/** A scrolling column of the loyalty programme. */
export function LoyaltyPage({ testID, children }: { testID?: string; children: ReactNode }) {
  const isEmbedded = useIsEmbedded();
  if (isEmbedded) {
    // It clips its content: the edge of a field and the ring of a focused button need room.
    return (
      <ScrollView
        testID={testID}
        className="-mx-2xs flex-1"
        contentContainerClassName="gap-lg px-2xs py-md"
        keyboardShouldPersistTaps="handled"
      >
        {children}
      </ScrollView>
    );
  }
  const page = (
    <PageScrollView testID={testID} keyboardShouldPersistTaps="handled">
      <View className="w-full max-w-xl gap-lg self-center p-md">{children}</View>
      <BottomSpacer />
    </PageScrollView>
  );
  return Platform.OS === 'web' ? page : <AboveKeyboard>{page}</AboveKeyboard>;
}
