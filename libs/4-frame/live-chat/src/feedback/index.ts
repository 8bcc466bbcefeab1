export { feedbackSurveyConfig } from './feedbackSurveyConfig';
export { FeedbackService } from './FeedbackService';
