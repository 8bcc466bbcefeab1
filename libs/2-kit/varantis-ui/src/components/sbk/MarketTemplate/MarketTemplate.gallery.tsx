/*
 * Shows the market template in the gallery with sample groups, inside a small page that plays the
 * part of the app. A press toggles the pick in a shared observable, which the template reads back
 * through isSelectedBuilder, and adds a line of text to the list of reports below.
 */
import { observable } from '@varantis/state';
import { useState } from 'react';
import { View } from 'react-native';
import type { GalleryEntry } from '../../../gallery/types';
import { Body } from '../../core/Typography';
import type { MarketTemplateProps, SelectionPress } from '../MarketData';
import { MarketTemplate } from './MarketTemplate';
import { sampleGroups } from './sampleGroups';

/**
 * Lives outside the component, so picks are shared by all entries and outlast a remount.
 */
const picked$ = observable<Record<string, boolean>>({});
/**
 * Hands over the observable of one id, not its present value, so that a button can follow later
 * changes.
 */
const isSelectedBuilder = (id: string) => picked$[id]!;

/** Stands in for a page: it lights what is picked, and lists what the template reported. */
function OnAPage(props: MarketTemplateProps) {
  const [reports, setReports] = useState<string[]>([]);
  const report = (text: string) => setReports((earlier) => [...earlier, text]);
  const pick = ({ id, context }: SelectionPress) => {
    picked$[id]?.set((isPicked) => !isPicked);
    // A press without a template view is reported by its id alone, because filter drops the
    // missing part before the join.
    report([id, context?.templateView].filter(Boolean).join(' in '));
  };
  return (
    <View className="w-full max-w-[760px] gap-2xs">
      <MarketTemplate
        {...props}
        isSelectedBuilder={isSelectedBuilder}
        onSelectionClick={pick}
        onTemplateClick={() => report('event page')}
      />
      <Body testID="reports" size="xs" color="fg-moderate">
        {reports.join(', ')}
      </Body>
    </View>
  );
}

export const gallery: GalleryEntry = {
  name: 'MarketTemplate',
  // The six-pack group is the default here, which is why the states below leave it out.
  component: ({ group = 'six-pack', ...props }: { group?: keyof typeof sampleGroups }) => (
    <OnAPage {...sampleGroups[group]} {...props} />
  ),
  states: Object.fromEntries(
    Object.keys(sampleGroups)
      .filter((group) => group !== 'six-pack')
      .map((group) => [group, { group }]),
  ),
};
