import { sendClickUserLog } from '@/net/usageLogs';
import { LogPagesEnumaration } from '../../enumerations';
import { NavigationService } from '../../navigation';
import { isSocialGroupsClosed } from '../../rules/switches';
import { store } from '../../store';

const pages: Partial<Record<string, number>> = {
  MainScreen: LogPagesEnumaration.AnaSayfa,
  Education: LogPagesEnumaration.Egitimlerim_Tumu_Sekmesi,
  Search: LogPagesEnumaration.Katalog_Arama,
  SocialGroup: LogPagesEnumaration.Sosyal_Gruplar,
  Survey: LogPagesEnumaration.Anketler,
  Other: LogPagesEnumaration.Kullanici_Menusu,
};

/** Tells the server from which page the notifications were opened. */
export function logBellClick(): void {
  const active = NavigationService.getActiveScreen() ?? '';
  const shared = isSocialGroupsClosed() ? 'Survey' : 'SocialGroup';
  const Page = pages[active === 'Shared' ? shared : active];
  if (Page === undefined) return;
  const { otherMenuItems } = store.getState().bottomAndOtherMenuItems;
  const ObjectID = otherMenuItems.find(({ Route }) => Route === 'Notifications')?.ObjectID;
  sendClickUserLog({ Page, ObjectID });
}
