import type { Feature } from '@/core/feature';
import AssignTrainingToTheTeam from './assign/AssignTrainingToTheTeam';
import RecommendationRecipientsModal from './list/RecommendationRecipientsModal';
import Recommendations from './list/Recommendations';
import Recommend from './picker/Recommend';

export const feature: Feature = {
  dialogs: { recommendationRecipients: RecommendationRecipientsModal },
  screens: { AssignTrainingToTheTeam, Recommend, Recommendations },
};
