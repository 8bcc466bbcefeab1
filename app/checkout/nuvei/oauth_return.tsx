export { NuveiOAuthReturnScreen as default } from '@varantis/app-shell/NuveiOAuthReturnScreen';
