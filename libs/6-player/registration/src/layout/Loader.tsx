import { useValue } from '@varantis/state';
import { Display } from '@varantis/ui/Display';
import { Loading } from '@varantis/ui/Loading';
import { Body } from '@varantis/ui/Typography';
import { View } from 'react-native';
import { isFindingAccount } from '../signUp/signUps';

/** While the account is created. */
export function Loader() {
  const isLost = useValue(isFindingAccount);
  const [first, second] = isLost
    ? ['No answer has come yet. We’re finding out', 'whether your account was opened.']
    : ["We're verifying your identity", 'and creating your account.'];
  return (
    <View className="items-center gap-md" role="status">
      <Loading size="2xl" />
      <Display size="xl-bold" color="fg-default">
        Just a moment...
      </Display>
      <View className="items-center">
        <Body size="md">{first}</Body>
        <Body size="md">{second}</Body>
      </View>
    </View>
  );
}
