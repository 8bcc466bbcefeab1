/*
 * Shows the step in which a player reads what self-exclusion means, checks the personal details on
 * record and picks a program. The region code selects the paragraphs and the button settings,
 * while the props supply the details and the callbacks. Nothing is stored here: the brand's button
 * and Cancel hand control back to the parent, and the state's button opens the regulator's page
 * without telling the parent.
 */
import { formatAddress, formatCityStateZip, formatDateOfBirth, formatPhone } from '@varantis/account-flow/format';
import { openExternalUrl } from '@varantis/account-flow/links';
import { LiveChatLink } from '@varantis/live-chat';
import { Button } from '@varantis/ui/Button';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { ParagraphWithLinks } from '../ParagraphWithLinks';
import { getRegionButtonConfig, getRegionIntro, getRegulatorUrl, SELF_EXCLUSION_BRAND_LABEL } from '../regions';

interface UserInformation {
  firstName?: string;
  lastName?: string;
  /** The street line. */
  address?: string;
  city?: string;
  state?: string;
  zipCode?: string;
  birthday?: string;
  phone?: string;
}

interface SelfExclusionPersonalDetailsProps {
  userInformation: UserInformation;
  regionCode: string;
  /** The partner's edition asks for the details elsewhere. */
  isWashingtonOrvanic: boolean;
  stateRegulatorUrl?: string;
  onSelfExcludeFromVarantis: () => void;
  onCancel: () => void;
}

/**
 * Builds the block of details, one string for each line, and drops the lines that come out empty,
 * so a missing birthday leaves no blank row. The name is filtered before it is joined: with only
 * the last name "Lee" the line is "Lee", without a leading blank.
 */
function linesOf({ firstName, lastName, address, city, state, zipCode, birthday, phone }: UserInformation): string[] {
  return [
    [firstName, lastName].filter(Boolean).join(' '),
    formatAddress(address),
    formatCityStateZip(city, state, zipCode),
    birthday ? `DOB: ${formatDateOfBirth(birthday)}` : '',
    formatPhone(phone),
  ].filter(Boolean);
}

/** What self-exclusion means, whom it is for, and the choice between the brand's program and the state's. */
export function SelfExclusionPersonalDetails(props: SelfExclusionPersonalDetailsProps) {
  const { regionCode, stateRegulatorUrl } = props;
  // The entries of boldParagraphs are positions in paragraphs, counted from 0, so reordering the
  // texts means changing both.
  const { paragraphs, boldParagraphs } = getRegionIntro(regionCode);
  const buttons = getRegionButtonConfig(regionCode);
  // The parent's address wins over the region's. With `||` an empty string falls through to the
  // region's too, which `??` would not do.
  const regulatorUrl = stateRegulatorUrl || getRegulatorUrl(regionCode);
  // An explicit true or false in the region's settings decides. Without one only the parent's
  // address counts, so a region known to getRegulatorUrl alone gets no state button. Even when
  // this is true, the button below still needs an address to open.
  const isStateOffered = buttons.showStateRegulatorButton ?? Boolean(stateRegulatorUrl);
  return (
    <>
      {paragraphs.map((text, index) => (
        <ParagraphWithLinks key={text} text={text} isBold={boldParagraphs?.includes(index)} />
      ))}
      {!props.isWashingtonOrvanic && (
        <View className="mt-lg gap-sm rounded-md bg-bg-layer-two p-md">
          <View>
            {linesOf(props.userInformation).map((line) => (
              <Body key={line} color="fg-moderate">
                {line}
              </Body>
            ))}
          </View>
          <Body>
            {'If you need to update any of your personal details,\nPlease contact '}
            <LiveChatLink inline source="self-exclusion-details" className="text-fg-primary underline">
              Customer Support
            </LiveChatLink>
          </Body>
        </View>
      )}
      <View className="mt-lg gap-sm">
        {buttons.showVarantisButton !== false && (
          <Button
            fluid
            text={buttons.primaryButtonText ?? `Self-Exclude from ${SELF_EXCLUSION_BRAND_LABEL}`}
            onPress={props.onSelfExcludeFromVarantis}
          />
        )}
        {isStateOffered && regulatorUrl && (
          <Button
            fluid
            asLink
            type="secondary"
            text={buttons.stateButtonText ?? `Self-Exclude from State of ${regionCode.toUpperCase()}`}
            onPress={() => openExternalUrl(regulatorUrl)}
          />
        )}
        <Button fluid type="secondary" text="Cancel" onPress={props.onCancel} />
      </View>
    </>
  );
}
