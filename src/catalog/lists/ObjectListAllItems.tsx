import { useParams } from '@/core/navigation/useParams';
import { useHeader } from '@/core/ui/headers';
import { AllLearningPaths } from './AllLearningPaths';
import { AllObjects } from './AllObjects';

/** The whole of a list that the home screen shows the beginning of. */
export default function ObjectListAllItems() {
  const { listType, screenTitle } = useParams('ObjectListAllItems');
  useHeader({ title: screenTitle });
  return listType === 'learningPaths' ? <AllLearningPaths /> : <AllObjects />;
}
