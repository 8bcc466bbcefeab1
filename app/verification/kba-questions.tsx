export { KbaQuestionsScreen as default } from '@varantis/identity/verification';
