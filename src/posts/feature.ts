import type { Feature } from '@/core/feature';
import UserCardModal from './card/UserCardModal';

export const feature: Feature = {
  dialogs: { 51: UserCardModal },
};
