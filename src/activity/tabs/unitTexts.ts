/*
 * Makes the short texts that describe a unit: its kind with the duration, and its result with a
 * color. For the result, points take the place of words, while the success status picks the color.
 */
import { getUnitProperties, unitSuccessStatusTypes } from '@/core/enumerations';
import { language } from '@/core/language';
import { pointsText, withDashes } from '@/core/text';
import { Colors } from '@/core/ui';
import type { UnitRecord } from '@/net/records';
import { durationText } from '../about/facts';

/** "Video - 12 min" */
export function kindAndDuration(unit: UnitRecord): string {
  const { estimatedDay, estimatedMin } = unit.course ?? {};
  return withDashes([getUnitProperties(unit).name, durationText(estimatedDay, estimatedMin)]);
}

/** The points or, without any, whether the user has succeeded. */
export function unitResult(unit: UnitRecord): { text: string; color: string } | undefined {
  // A score of 0 gives no points text, so a failed unit with 0 points shows the word for failed.
  const points = unit.score ? pointsText(unit.score) : '';
  if (unit.successStatus === unitSuccessStatusTypes.successfull)
    return { text: points || language.successfullShort, color: Colors.successfulBgColor };
  if (unit.successStatus === unitSuccessStatusTypes.failed)
    return { text: points || language.failed, color: Colors.unsuccessfulIconColor };
  return points ? { text: points, color: Colors.thirdColor } : undefined;
}
