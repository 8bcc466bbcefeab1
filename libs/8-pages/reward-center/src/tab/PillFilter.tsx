import { Nav } from '@varantis/ui/Nav';

interface PillFilterProps {
  testID: string;
  accessibilityLabel: string;
  items: readonly { id: string; label: string }[];
  active: string;
  onChange: (id: string) => void;
}

/** Narrows what a page of the rewards tab shows. A single item leaves nothing to choose. */
export const PillFilter = ({ items, active, onChange, ...names }: PillFilterProps) =>
  items.length > 1 && (
    <Nav
      {...names}
      variant="pill"
      type="minimal"
      size="xs"
      leftPadding={16}
      rightPadding={16}
      topPadding={10}
      bottomPadding={2}
      items={[...items]}
      activateItem={active}
      onActiveItem={(id) => onChange(String(id))}
    />
  );
