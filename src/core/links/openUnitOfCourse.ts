import { getUnitDetail } from '@/net/units';
import { NavigationService } from '../navigation';
import { onceClear } from '../navigation/arrivals';
import { ask, type Options } from '../session/ask';

/** Opens the unit in which a course stands. */
export async function openUnitOfCourse(
  courseId: number,
  params: { goToComments?: boolean } = {},
  options?: Options,
): Promise<void> {
  const unit = await ask(() => getUnitDetail(0, courseId), options);
  if (!unit) return;
  await onceClear(() => void NavigationService.navigate('UnitDetail', { unit, ...params }));
}
