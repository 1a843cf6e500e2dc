/*
 * Draws an item of a list as a card row and handles its press: the click is logged with the list
 * it came from, then openObject decides where the item leads. Tasks can't be pressed, nor can any
 * item while the caller says that the list is busy.
 */
import { memo } from 'react';
import { LogPagesEnumaration, unitType } from '@/core/enumerations';
import { useLanguage } from '@/core/language';
import type { ObjectListItem } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';
import { CardRow } from '../cards/parts/CardRow';
import { ObjectFacts } from '../cards/parts/ObjectFacts';
import { openObject } from '../openObject';
import { routings } from '../routing';
import { showsLikes } from './showsLikes';

interface Props {
  element: ObjectListItem;
  /** Its place in the list. */
  index: number;
  listId?: number;
  fromScreen?: string;
  disabled: boolean;
}

function press({ element, index, listId, fromScreen }: Props): void {
  // Spreading false adds nothing, so ObjectListType is in the log only for a list opened from the
  // home screen.
  sendClickUserLog({
    ItemOrder: index,
    ObjectID: element.id,
    Page: LogPagesEnumaration.Nesne_Listesi_Detay_Sayfasi,
    ObjectListID: listId,
    ...(fromScreen === 'Main' && { ObjectListType: 0 }),
  });
  // The shared routing is copied, not changed, and only listParams is replaced to carry this
  // list's id.
  openObject(element, { ...routings.listDetailItem, listParams: { listId } });
}

export const ListDetailItemCard = memo(function ListDetailItemCard(props: Props) {
  const { element, disabled } = props;
  useLanguage();
  return (
    <CardRow
      picture={element.largeImageFileName}
      title={element.title}
      disabled={disabled || element.unitType === unitType.task}
      onPress={() => press(props)}
    >
      <ObjectFacts item={element} closeEducationTag hasLikes={showsLikes(element)} />
    </CardRow>
  );
});
