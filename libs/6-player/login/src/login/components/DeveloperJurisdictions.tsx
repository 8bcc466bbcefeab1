/*
 * One hook holds the tool's state: its entries and selection go into the picker, and what the
 * modal submits goes back to it. It is the default export because LoginJurisdictionRow reads
 * "default" from its dynamic import.
 */
import { getBrand } from '@varantis/core-buildtime-config';
import { CreateTempSBKButton, TempSbkModal, useTempSbkEnhancement } from '@varantis/temp-sportsbook';
import { JurisdictionPicker } from '../../jurisdictionPicker/JurisdictionPicker';

/** The picker with a developer's temporary back-ends among its entries. */
export default function DeveloperJurisdictions() {
  const tool = useTempSbkEnhancement();
  return (
    <>
      <JurisdictionPicker
        extraItems={tool.historyItems}
        selectedKey={tool.selectedKey}
        onSelect={tool.handleSelect}
        accessibilityLabel="Select state"
      />
      {tool.showTempSbkOption && getBrand() !== 'brockfield-nevada' ? <CreateTempSBKButton /> : null}
      <TempSbkModal onSubmit={tool.handleCreateSubmit} />
    </>
  );
}
