/*
 * Builds the usage log record for a tap on a card from the item's ids and the card's place. The
 * screen the card stands on picks the page and which ids go along; on the home, the type of the
 * section also adds which list it was. A screen that is unknown or absent leaves a record with the
 * card's position alone.
 */
import { LogPagesEnumaration, MainScreenListType, SpecialListLogEnum } from '@/core/enumerations';
import type { ClickLogRecord } from '@/net/usageLogs';

/** Where a card stands. */
export interface CardPlace {
  fromScreen?: string;
  /** The section of the home whose items are shown, and its list. */
  listType?: number;
  listId?: number;
  /** The card's place in its list. */
  index?: number;
}

interface Clicked {
  id?: number;
  objectID?: number;
  referenceID?: number;
}

const { Nesne_Listesi_Detay_Sayfasi, Etkinlik_Detay_Sayfasi, Icerik_Cekmecesi_Sayfasi } =
  LogPagesEnumaration;
const { pinnedLists, unpinnedLists, specialForYou, linksList } = MainScreenListType;

/**
 * Only pinned and unpinned lists are told apart by listId; a section without a case here, such as
 * continueWhereYouLeftOff, adds no field.
 */
function ofHomeList({ listType, listId }: CardPlace): Partial<ClickLogRecord> {
  if (listType === pinnedLists || listType === unpinnedLists) return { ObjectListID: listId };
  if (listType === specialForYou) return { SpecialList: SpecialListLogEnum.Sana_Ozel };
  if (listType === linksList) return { SpecialList: SpecialListLogEnum.Baglantilar };
  return {};
}

function ofScreen(item: Clicked, place: CardPlace): Partial<ClickLogRecord> {
  const ObjectID = item.id;
  const RelatedActivityID = item.referenceID;
  switch (place.fromScreen) {
    case 'Main':
      return {
        Page: Nesne_Listesi_Detay_Sayfasi,
        ObjectListType: 0,
        ObjectID,
        ...ofHomeList(place),
      };
    case 'ActivityDetail':
      return { Page: Etkinlik_Detay_Sayfasi, ObjectID, RelatedActivityID };
    case 'UnitDetail':
      return { Page: Icerik_Cekmecesi_Sayfasi, ObjectID, RelatedActivityID };
    case 'ActivityDetailCongrats':
      // An objectID that is 0 or absent gives way to id: with id 5, an objectID of 9 logs 9 and
      // one of 0 logs 5.
      return { Page: Etkinlik_Detay_Sayfasi, ObjectID: item.objectID || ObjectID };
    default:
      return {};
  }
}

/** What is told of a tap on a card of a list. */
export const clickLogOf = (item: Clicked, place: CardPlace): ClickLogRecord => ({
  ItemOrder: place.index,
  ...ofScreen(item, place),
});
