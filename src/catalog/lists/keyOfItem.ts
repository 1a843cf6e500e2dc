import type { ObjectListItem } from '@/net/records';

/** Some servers leave out an item's own id. */
export const keyOfItem = ({ id, referenceID }: ObjectListItem): number => id ?? referenceID;
