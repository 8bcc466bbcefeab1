/*
 * Sets a label in capitals between two thin lines, while the aria-label keeps it as written.
 */
import { Body } from '@varantis/ui/Body';
import { View } from 'react-native';

/**
 * Both take an equal share of the free width.
 */
const Rule = () => <View aria-hidden importantForAccessibility="no" className="h-px flex-1 bg-fg-minimal" />;

/** A rule with the name of what follows. */
export const SectionDivider = ({ label, testID }: { label: string; testID?: string }) => (
  <View accessibilityRole="none" aria-label={label} testID={testID} className="w-full flex-row items-center gap-sm">
    <Rule />
    <Body size="xs" color="fg-subtle">
      {label.toUpperCase()}
    </Body>
    <Rule />
  </View>
);
