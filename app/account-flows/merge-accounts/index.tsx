/*
 * Redirects to the intro of the account merge and carries the address's parameters along.
 */
import { appRoutePaths } from '@varantis/account-flow/routes';
import { Redirect, useLocalSearchParams } from 'expo-router';

export default function Page() {
  const params = useLocalSearchParams();
  return <Redirect href={{ pathname: appRoutePaths.accountFlows.mergeAccountsIntro, params }} />;
}
