/*
 * Shows the themes as radio rows, starting from a provisional tick that the stored choice replaces
 * once it has been read. A pick is ticked, stored and applied at once.
 */
import { setTheme, useVUITheme } from '@varantis/ui/theme';
import { useEffect, useRef, useState } from 'react';
import { appearanceOptions, hasTwoThemes, readChoice, themeOf } from '../appearance/appearanceChoice';
import { readStoredAppearance, writeStoredAppearance } from '../appearance/appearanceStorage';
import { getCurrentSystemScheme } from '../appearance/getCurrentSystemScheme';
import { SelectionOptionList } from './SelectionOptionList';

export function AppearancePanel() {
  const { theme } = useVUITheme();
  const [selected, setSelected] = useState<string>(() => (hasTwoThemes() ? 'system' : theme));
  // React calls the function on the first render and keeps its result, so 'system' means that
  // scheme for as long as the panel is mounted.
  const [systemScheme] = useState(getCurrentSystemScheme);
  const hasPicked = useRef(false);

  useEffect(() => {
    void readStoredAppearance().then((stored) => {
      const choice = readChoice(stored);
      // A press that came before the answer is the newer choice.
      if (choice !== undefined && !hasPicked.current) setSelected(choice);
    });
  }, []);

  const pick = (choice: string) => {
    // Set before anything else, so that a read still pending can't move the tick back.
    hasPicked.current = true;
    setSelected(choice);
    void writeStoredAppearance(choice);
    setTheme(themeOf(choice, systemScheme));
  };

  return (
    <SelectionOptionList
      accessibilityLabel="Appearance"
      options={appearanceOptions()}
      selectedValue={selected}
      onChange={pick}
    />
  );
}
