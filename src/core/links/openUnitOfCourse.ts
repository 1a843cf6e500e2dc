import { getUnitDetail } from '@/net/units';
import { NavigationService } from '../navigation';
import { onceClear } from '../navigation/arrivals';
import { ask } from '../session/ask';

/** Opens the unit in which a course stands. */
export async function openUnitOfCourse(
  courseId: number,
  params: { goToComments?: boolean } = {},
  isQuiet = false,
): Promise<void> {
  const unit = await ask(() => getUnitDetail(0, courseId), { isQuiet });
  if (!unit) return;
  await onceClear(() => void NavigationService.navigate('UnitDetail', { unit, ...params }));
}
