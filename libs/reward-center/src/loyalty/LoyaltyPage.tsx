import { BottomSpacer, PageScrollView } from '@varantis/sportsbook-shared';
import { createContext, type ReactNode, useContext } from 'react';
import { ScrollView, View } from 'react-native';

const Embedded = createContext(false);

export const useIsEmbedded = () => useContext(Embedded);

/** For a page inside a sheet: in a wide browser window no page around it scrolls there. */
export const EmbeddedPages = ({ children }: { children: ReactNode }) => <Embedded value>{children}</Embedded>;

/** A scrolling column of the loyalty programme. */
export function LoyaltyPage({ testID, children }: { testID?: string; children: ReactNode }) {
  const isEmbedded = useIsEmbedded();
  if (isEmbedded) {
    // It clips its content: the edge of a field and the ring of a focused button need room.
    return (
      <ScrollView testID={testID} className="-mx-2xs flex-1" contentContainerClassName="gap-lg px-2xs py-md">
        {children}
      </ScrollView>
    );
  }
  return (
    <PageScrollView testID={testID}>
      <View className="w-full max-w-xl gap-lg self-center p-md">{children}</View>
      <BottomSpacer />
    </PageScrollView>
  );
}
