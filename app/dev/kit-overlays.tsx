/*
 * Draws a page on which the kit's overlays, drawers, slider, navigation bars, carousels and
 * swipeable item can be tried by hand or through their test ids. One piece of state holds the name
 * of the open overlay: the buttons set it and each overlay compares its own name with it, so at
 * most one of the overlays is open at a time. What the components report goes through one function
 * into a log, which the page shows as text. A switch decides whether the page follows a
 * component's wish to close or leaves it open. The theme comes from the address.
 */
import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useLocalSearchParams } from 'expo-router';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { Body, Heading, vuiFontAssets } from '@varantis/ui/Typography';
import { useFonts } from 'expo-font';
import { Button } from '@varantis/ui/Button';
import { Carousel } from '@varantis/ui/Carousel';
import { Drawer, type DrawerHandleMethods } from '@varantis/ui/Drawer';
import { Item } from '@varantis/ui/Item';
import { Nav } from '@varantis/ui/Nav';
import { Overlay, type OverlayProps } from '@varantis/ui/Overlay';
import { Slider } from '@varantis/ui/Slider';
import { VUITheme } from '@varantis/ui/theme';

const long = Array.from({ length: 30 }, (_, line) => `Line ${line + 1} of a text that is longer than the sheet.`).join(
  ' ',
);

/**
 * Each key serves as the button's label, as the end of its test id (`half` gives `open-half`), as
 * the value of `shown` and as the prefix in the log. A new entry therefore gets its button and its
 * overlay without any other change. `open` is left out of the type because the page works it out
 * from `shown`.
 */
const overlays: Record<string, Omit<OverlayProps, 'open'>> = {
  modal: {
    dataQa: 'modal',
    ctaInline: false,
    content: {
      icon: { name: 'icon_ui_warning', size: 'xl', color: 'status-alert' },
      title: 'Switch off automatic odds?',
      body: 'You will be asked before each change of price.',
      primaryCta: 'Yes, change setting',
      secondaryCta: 'Never mind',
    },
  },
  'modal-inline': {
    dataQa: 'modal-inline',
    size: 'lg',
    content: { title: 'Log out?', body: 'Your betslip stays.', primaryCta: 'Log out', secondaryCta: 'Stay' },
  },
  'modal-long': { dataQa: 'modal-long', content: { title: 'Terms', body: long + long, primaryCta: 'OK' } },
  half: {
    dataQa: 'half',
    type: 'half-sheet',
    ctaInline: false,
    content: { title: 'Accepted documents', list: ['Passport', 'Driving licence', 'State ID'], primaryCta: 'Continue' },
  },
  'half-long': { dataQa: 'half-long', type: 'half-sheet', content: { title: 'Terms', body: long, primaryCta: 'OK' } },
  sheet: {
    dataQa: 'sheet',
    type: 'sheet',
    navTitle: 'Deposit limits',
    showBack: true,
    content: { body: long, primaryCta: 'Save' },
  },
};

/**
 * The children lie directly in the column, so its gap also separates several of them, such as the
 * navigation bars, and not just the heading from the first.
 */
function Section({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View className="gap-xs">
      <Heading size="md-bold">{title}</Heading>
      {children}
    </View>
  );
}

/**
 * The slider's value is a position in this list, not the line itself.
 */
const lines = ['210.5', '212.5', '214.5', '216.5', '218.5'];

/**
 * The slider counts in whole positions while the lines go up in twos, so the marks translate:
 * `lines.entries()` becomes { 0: '210.5', 1: '212.5' } and so on up to 4. The state lives here and
 * not in the page, so that a drag redraws this part alone.
 */
function LineSlider() {
  // Position 2 of 0 to 4 is the middle one, which suits the centre origin: the text begins as
  // "Over 214.5".
  const [line, setLine] = useState(2);
  return (
    <>
      <Body testID="line">{`Over ${lines[line]}`}</Body>
      <Slider
        marks={Object.fromEntries(lines.entries())}
        value={line}
        onChange={setLine}
        origin="center"
        showCenterMark
        showFirstAndLastMarks
        withButtons
        buttonType="minimal"
        accessibilityLabel="Line"
      />
    </>
  );
}

/**
 * A plain function, not a component: the key sits on the element it returns, so the arrays built
 * from it need no keys of their own. The width is a number that differs between callers and
 * therefore goes into the style. Index 0 reads "Slide 1".
 */
const tile = (index: number, width = 120) => (
  <View key={index} className="h-20 items-center justify-center rounded-md bg-bg-layer-two" style={{ width }}>
    <Body>{`Slide ${index + 1}`}</Body>
  </View>
);

export default function KitOverlays() {
  const { theme = 'vrn-light' } = useLocalSearchParams<{ theme?: 'vrn-light' | 'vrn-dark' }>();
  const [areFontsLoaded] = useFonts(vuiFontAssets);
  // Either a key of `overlays` or null for none. A single name instead of a flag for each overlay
  // means that showing one hides the one before.
  const [shown, setShown] = useState<string | null>(null);
  // While this is true, a request to close is logged but not followed, which shows how a component
  // behaves when its owner keeps `open` as it was. The primary button of an overlay and the
  // drawer's "Done" set the state directly and close in either case.
  const [keepOpen, setKeepOpen] = useState(false);
  // Entries stay in the order in which they came and are joined by spaces, as in "modal:false
  // drawer:false", so that the whole course of events can be read from one text.
  const [log, setLog] = useState<string[]>([]);
  const [drawerOpen, setDrawerOpen] = useState(false);
  // Holds the id of an item, not its label or position, and has to start with one that the bar
  // contains.
  const [segment, setSegment] = useState('straights');
  const bar = useRef<DrawerHandleMethods>(null);
  // Builds on the list that React hands in, not on the one this render saw, so two entries noted
  // in the same event are both kept.
  const note = (entry: string) => setLog((before) => [...before, entry]);

  // Stands below the hooks, because React needs the same hooks in the same order on each render,
  // before and after the fonts arrive.
  if (!areFontsLoaded) return null;
  // The gesture root encloses the page and everything that lies over it, since gestures are
  // recognised only below such a root. The second drawer and the overlays come after the page's
  // own view, as its siblings, and not inside the scrolling content.
  return (
    <VUITheme theme={theme}>
      <GestureHandlerRootView style={{ flex: 1 }}>
        <View className="flex-1 bg-bg-base">
          <ScrollView contentContainerClassName="gap-md p-md pb-32">
            <Section title="Overlay">
              <View className="flex-row flex-wrap gap-xs">
                {Object.keys(overlays).map((name) => (
                  <Button key={name} size="sm" text={name} testID={`open-${name}`} onPress={() => setShown(name)} />
                ))}
                <Button
                  size="sm"
                  type="secondary"
                  text={keepOpen ? 'owner keeps' : 'owner closes'}
                  testID="keep"
                  onPress={() => setKeepOpen(!keepOpen)}
                />
              </View>
              <Body testID="log">{log.join(' ')}</Body>
            </Section>
            <Section title="Drawer">
              <Button size="sm" text="drawer" testID="open-drawer" onPress={() => setDrawerOpen(true)} />
            </Section>
            <Section title="Slider">
              <LineSlider />
            </Section>
            <Section title="Nav">
              <Nav
                items={[
                  'Popular',
                  'Game lines',
                  'Player props',
                  'Team props',
                  'Halves',
                  'Quarters',
                  'Specials',
                  'Futures',
                ]}
                showBottomBorder
                id="tabs"
              />
              <Nav
                variant="pill"
                size="sm"
                leftPadding={8}
                items={['All', 'NFL', 'NBA', 'MLB', 'NHL', 'College football', 'College basketball', 'Tennis']}
                id="pills"
              />
              <Nav
                simple
                equalWidth
                variant="pill"
                type="minimal"
                size="sm"
                items={[
                  { id: 'straights', label: 'Straights' },
                  { id: 'parlays', label: 'Parlays' },
                  { id: 'teasers', label: 'Teasers', disabled: true },
                ]}
                activateItem={segment}
                onActiveItem={setSegment}
              />
              <Nav
                variant="stacked"
                size="xs"
                itemSpacing={4}
                items={[
                  { id: 'live', label: 'Live', leadingIcon: 'icon_ui_live_animated' },
                  { id: 'boosts', label: 'Boosts', leadingIcon: 'icon_ui_boost', badge: 3 },
                  ...['Football', 'Basketball', 'Baseball', 'Hockey', 'Soccer', 'Golf'].map((label) => ({
                    id: label,
                    label,
                    leadingIcon: 'ui_trophy',
                  })),
                ]}
              />
              <Nav skeleton items={['a', 'b', 'c']} initialActive={-1} />
            </Section>
            <Section title="Carousel">
              <Carousel itemSpacing={8} showPagination showFade itemsDescription="Promotions">
                {Array.from({ length: 8 }, (_, index) => tile(index, 200))}
              </Carousel>
              <View style={{ height: 80 }}>
                <Carousel renderStrategy="virtual" itemSpacing={8} showControls="always" leftPadding="8px">
                  {Array.from({ length: 40 }, (_, index) => tile(index))}
                </Carousel>
              </View>
              <Carousel renderStrategy="lazy" itemSpacing={8} showPagination paginationMode="page">
                {Array.from({ length: 10 }, (_, index) => tile(index))}
              </Carousel>
            </Section>
            <Section title="Item">
              <Item
                trailing={<Button type="tertiary" size="xs" leftIcon="icon_ui_x" accessibilityLabel="Remove" />}
                swipeOptions={[
                  { text: 'Remove', bgColor: 'status-negative', onClick: ({ id }) => note(`removed:${id}`) },
                ]}
                testID="item"
              >
                <Body>Recent search</Body>
                <Body size="sm" color="fg-subtle">
                  Swipe me to the left
                </Body>
              </Item>
            </Section>
          </ScrollView>
          <Drawer
            ref={bar}
            onStateChange={(state) => note(`bar:${state}`)}
            closedValue={56}
            showHandle
            disableSheet
            testID="bar"
          >
            <View className="gap-sm p-md">
              <Body>Quick bet</Body>
              {tile(0, 300)}
            </View>
          </Drawer>
        </View>
        <Drawer
          open={drawerOpen}
          onOpenChange={(open) => {
            // Noted before the decision below, so that a refused request appears in the log as
            // well.
            note(`drawer:${open}`);
            // When the page follows, the drawer's own value is taken over: a request with false
            // closes it. When it doesn't, `drawerOpen` stays true and so does the drawer's `open`.
            if (!keepOpen) setDrawerOpen(open);
          }}
          title="Welcome Offer"
          showClose
          testID="drawer"
          footer={
            <View className="p-md">
              <Button fluid text="Done" onPress={() => setDrawerOpen(false)} />
            </View>
          }
        >
          <View className="p-md">
            <Body>{long}</Body>
          </View>
        </Drawer>
        {Object.entries(overlays).map(([name, overlay]) => (
          <Overlay
            key={name}
            {...overlay}
            open={shown === name}
            onOpenChange={(open) => {
              // Gives entries such as "half:false", so that the log tells which overlay spoke.
              note(`${name}:${open}`);
              // Closing means clearing the name, after which the comparison with `shown` is false
              // for each overlay. Opening goes through the buttons above.
              if (!keepOpen) setShown(null);
            }}
            content={{ ...overlay.content, primaryButton: { onPress: () => setShown(null) } }}
          />
        ))}
      </GestureHandlerRootView>
    </VUITheme>
  );
}
