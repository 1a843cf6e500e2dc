import type { NavigationService } from '../src/core/navigation';
import type { store } from '../src/core/store';
import type { browserDevice } from '../src/platform/browserDevice';

declare global {
  /** What builds for tests open to the flows. */
  interface Window {
    app: { store: typeof store; NavigationService: typeof NavigationService };
    device: typeof browserDevice;
  }
}
