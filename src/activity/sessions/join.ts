import { openOutside } from '@/core/links/openOutside';
import type { SessionRecord, UnitRecord } from '@/net/records';
import { setDateWhenSessionJoin } from '@/net/units';

/** Opens the meeting at once; that the server hears of it can't hold anybody up. */
export function joinSession({ id }: UnitRecord, { playUrl }: SessionRecord): void {
  void setDateWhenSessionJoin(id);
  void openOutside(playUrl?.playUrl ?? '');
}
