import { ReturnTo } from '@varantis/core-deeplinking/ReturnTo';

// A tab's own address has no group in it: without this step a reload would land on the home tab.
export default function TabRoot() {
  return <ReturnTo href="/inplay" />;
}
