import type { Feature } from '@/core/feature';

export const unitDialogs: Feature['dialogs'] = {
  42: () => import('./UnitDownloadOrDetailModal'),
};
