import type { Feature } from '@/core/feature';
import CollectionDetail from './lists/CollectionDetail';
import ListDetail from './lists/ListDetail';
import ObjectListAllItems from './lists/ObjectListAllItems';
import './lists/params';

export const feature: Feature = {
  screens: { CollectionDetail, ListDetail, ObjectListAllItems },
};
