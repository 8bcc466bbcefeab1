import RegistrationContainer from '../container/RegistrationContainer';
import { InstructionalHeading, InstructionalSubheading } from '../fields/headings';
import { IdentityFields } from '../fields/IdentityFields';
import { RegistrationGroup } from '../fields/RegistrationGroup';
import { WelcomeOfferBanner } from '../offers/WelcomeOfferBanner';

/** The player enters who they are. */
export const ConfirmIdentity = () => (
  <RegistrationContainer>
    <RegistrationGroup>
      <InstructionalHeading>Tell us who you are</InstructionalHeading>
      <InstructionalSubheading>
        Enter your details as they stand on your ID. The law asks us to know who plays.
      </InstructionalSubheading>
    </RegistrationGroup>
    <WelcomeOfferBanner variant="slim" />
    <RegistrationGroup>
      <IdentityFields />
    </RegistrationGroup>
  </RegistrationContainer>
);
