import { NavigationService } from '@/core/navigation';
import { useActivityScreen, type UnitCardProps } from '../screen/context';
import { blockedStartText, showBlockedStart } from './blockedStart';
import { ClosedUnitCard } from './ClosedUnitCard';
import { ReadableUnitCard } from './ReadableUnitCard';

/** A document to read. It opens where the user stopped, also when they take it again. */
export function PdfUnitCard({ unit }: UnitCardProps) {
  const { getActivityDetail } = useActivityScreen();
  // An expired licence doesn't close a document.
  const blocked = blockedStartText({
    ...unit,
    course: unit.course && { ...unit.course, isExpired: false },
  });
  // Who isn't registered gets no address: a button would do nothing.
  if (!unit.playUrl?.playUrl && blocked === undefined) return <ClosedUnitCard unit={unit} />;

  function start(): void {
    if (blocked !== undefined) return void showBlockedStart(blocked);
    const title = unit.course?.title ?? '';
    void NavigationService.navigate('Pdf', { unit, getActivityDetail, title });
  }
  return <ReadableUnitCard unit={unit} onStart={start} />;
}
