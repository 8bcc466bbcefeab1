export { KbaQuestionsScreen as default } from '@varantis/registration/verification';
