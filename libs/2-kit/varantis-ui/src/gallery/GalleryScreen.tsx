/*
 * Draws the gallery page from the parameters of its address. Without a known component it shows a
 * list of links; otherwise it draws the rows of that component once for each theme. The theme and
 * row parameters narrow what is drawn, and the props parameter is laid over the props of every
 * row.
 */
import { Link, useLocalSearchParams } from 'expo-router';
import { ScrollView, View } from 'react-native';
import { ScopedTheme } from 'uniwind';
import { Typography } from '../components/core/Typography';
import { themeNames } from '../theme/themeNames.json';
import { cx } from '../styling/cx';
import { entries as kitEntries } from './entries';
import { rowsOf, type GalleryRow } from './rowsOf';
import type { GalleryEntry } from './types';

/**
 * Taken from the component's own props; the names from the JSON file are plain strings and are
 * cast to it below.
 */
type Theme = Parameters<typeof ScopedTheme>[0]['theme'];

/**
 * Malformed JSON counts as no props, so a half-typed address still draws the component instead of
 * breaking the page.
 */
function readProps(text: string | undefined): Record<string, unknown> {
  try {
    return text ? (JSON.parse(text) as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}

/**
 * The extra props are spread last and so win over those of the row. An entry with a width gets a
 * box of that size and is stretched to fill it; without one the component keeps its natural width.
 * The label "size lg" gives the test ID "gallery-size-lg".
 */
function Drawing({ entry, row, more }: { entry: GalleryEntry; row: GalleryRow; more: Record<string, unknown> }) {
  const Component = entry.component;
  return (
    <View className="gap-1" testID={`gallery-${row.label.replaceAll(' ', '-')}`}>
      <Typography variant="body" size="sm" color="fg-moderate">
        {row.label}
      </Typography>
      <View
        className={cx('items-start', entry.surfaces?.[row.label])}
        style={entry.width ? { width: entry.width, alignItems: 'stretch' } : undefined}
      >
        <Component {...row.props} {...more} />
      </View>
    </View>
  );
}

/**
 * The links carry only the component, so each opens with all its themes and rows.
 */
function Contents({ entries }: { entries: GalleryEntry[] }) {
  return (
    <View className="p-4 gap-1">
      <Typography variant="heading" tag="div" accessibilityRole="header">
        Gallery
      </Typography>
      {entries.map(({ name }) => (
        <Link key={name} href={`/dev/gallery?component=${name}`} className="py-2">
          <Typography>{name}</Typography>
        </Link>
      ))}
    </View>
  );
}

/**
 * Every component of the kit in every theme, driven from the address:
 * "?component=Button&theme=vrn-dark&row=size lg&props={"isDisabled":true}".
 */
export function GalleryScreen({ more: others = [] }: { more?: GalleryEntry[] }) {
  // Spread into a new array first, because `sort` works in place and would reorder the shared list
  // of entries.
  const entries = [...kitEntries, ...others].sort((a, b) => a.name.localeCompare(b.name));
  const params = useLocalSearchParams<{ component?: string; theme?: string; row?: string; props?: string }>();
  const entry = entries.find(({ name }) => name === params.component);
  // Without a theme in the address all of them stay; an unknown one leaves none, and the page is
  // empty.
  const themes = themeNames.filter((name) => !params.theme || name === params.theme);
  if (!entry) {
    return (
      <ScrollView className="flex-1 bg-bg-layer-one">
        <Contents entries={entries} />
      </ScrollView>
    );
  }
  // The whole label has to match, for example "size lg", not just "lg".
  const rows = rowsOf(entry).filter(({ label }) => !params.row || label === params.row);
  const more = readProps(params.props);
  return (
    <ScrollView className="flex-1" tabIndex={0}>
      {themes.map((theme) => (
        <ScopedTheme key={theme} theme={theme as Theme}>
          <View className="bg-bg-layer-one p-4 gap-4" testID={`gallery-${theme}`}>
            <Typography variant="heading" size="sm" accessibilityRole="header">
              {`${entry.name} · ${theme}`}
            </Typography>
            {rows.map((row, index) => (
              // A menu that hangs out of its row lies over the rows below.
              <View key={row.label} style={{ zIndex: rows.length - index }}>
                <Drawing entry={entry} row={row} more={more} />
              </View>
            ))}
          </View>
        </ScopedTheme>
      ))}
    </ScrollView>
  );
}
