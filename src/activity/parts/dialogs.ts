import type { Feature } from '@/core/feature';
import UnitDownloadOrDetailModal from './UnitDownloadOrDetailModal';

/**
 * The key is the number under which the dialog is found.
 */
export const unitDialogs: Feature['dialogs'] = {
  42: UnitDownloadOrDetailModal,
};
