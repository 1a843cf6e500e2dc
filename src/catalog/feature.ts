/*
 * Gathers the catalog's screens under the names they are opened by. AllObjects reads its
 * parameters by one of these names, ObjectListAllItems, so the two must agree.
 */
import type { Feature } from '@/core/feature';
import ActivityList from './activityList/ActivityList';
import ActivityListFilter from './activityList/ActivityListFilter';
import ActivityListSort from './activityList/ActivityListSort';
import CollectionDetail from './lists/CollectionDetail';
import ListDetail from './lists/ListDetail';
import ObjectListAllItems from './lists/ObjectListAllItems';

export const feature: Feature = {
  screens: {
    ActivityList,
    ActivityListFilter,
    ActivityListSort,
    CollectionDetail,
    ListDetail,
    ObjectListAllItems,
  },
};
