import RegistrationContainer from '../container/RegistrationContainer';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { IdentityFields } from '../fields/IdentityFields';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { WelcomeOfferBanner } from '../offers/WelcomeOfferBanner';

/** Completes what the look-up of the player's number did not find. */
export const Details = () => (
  <RegistrationContainer>
    <RegistrationGroup>
      <InstructionalHeading>Your details</InstructionalHeading>
      <InstructionalSubheading>
        Enter them as they stand on your ID. The law asks us to know who plays.
      </InstructionalSubheading>
    </RegistrationGroup>
    <WelcomeOfferBanner variant="slim" />
    <RegistrationGroup>
      <IdentityFields />
    </RegistrationGroup>
  </RegistrationContainer>
);
