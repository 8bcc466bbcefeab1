export { EditQuickPickHost, useOnEditQuickPick } from './EditQuickPickHost';
