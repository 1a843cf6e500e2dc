import { catchUpOn, catchUpOnAll } from '@/net/loadedOnce';
import { onPresenceChange } from '@/platform/appPresence';
import { onNetworkBack } from '@/platform/network';
import { NavigationService } from '../navigation';

// Nearly every screen reads these, and a push or a link opens one without the home.
NavigationService.onRouteChange(() => void catchUpOn('switches', 'variables', 'user'));
onPresenceChange((isPresent) => isPresent && catchUpOnAll());
onNetworkBack(catchUpOnAll);
