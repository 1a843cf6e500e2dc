/*
 * Joins the converted score and the word for points, preferring pointForCongrats when it is
 * defined.
 */
import { language } from '@/core/language';
import { convertAchievedPoint } from '@/core/text';

export const pointsText = (score: number): string =>
  `${convertAchievedPoint(score)} ${language.pointForCongrats ?? language.point}`;
