/*
 * Ends the login form with the way to registration, a sentence about age for one jurisdiction and
 * the responsible gaming footer. The press goes up to the screen, which decides how registration
 * opens.
 */
import { useCurrentJurisdiction } from '@varantis/core-jurisdiction';
import { TemporaryResponsibleGamingFooter } from '@varantis/responsible-gaming/footers/login';
import { Body } from '@varantis/ui/Body';
import { Link } from '@varantis/ui/Link';
import { View } from 'react-native';

interface LoginBottomSectionProps {
  onCreateAccountPress: () => void;
}

export function LoginBottomSection({ onCreateAccountPress }: LoginBottomSectionProps) {
  // The code may be missing, and its case doesn't matter: "IA" and "ia" both show the sentence.
  const { jurisdictionCode } = useCurrentJurisdiction();
  return (
    <View className="w-full items-center gap-3">
      <View className="flex-row items-center justify-center">
        <Body size="md">{'New player?\u00A0'}</Body>
        <Link size="md-bold" onPress={onCreateAccountPress}>
          Create an account
        </Link>
      </View>
      {jurisdictionCode?.toLowerCase() === 'ia' ? (
        <Body size="sm" color="fg-moderate" className="text-center">
          {"I'm at least 21 years old and the only person who will use this account."}
        </Body>
      ) : null}
      <TemporaryResponsibleGamingFooter />
    </View>
  );
}
