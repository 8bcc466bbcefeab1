import { Redirect } from 'expo-router';

// A tab's own address has no group in it: without this step a reload would land on the home tab.
export default function TabRoot() {
  return <Redirect href="/inplay" />;
}
