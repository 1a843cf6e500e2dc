import { store } from '@/core/store';
import { setSSOParameters, type SSOParameters } from '@/core/store/parametersCameFromSSO';
import type { LinkParameters } from './view';

const targets: Record<string, (value: string) => Partial<SSOParameters>> = {
  activityID: (activityID) => ({ target: 'activity', activityID }),
  groupID: (groupID) => ({ target: 'group', groupID }),
  tab: (tabName) => ({ tabName }),
  course: (courseID) => ({ target: 'course', courseID }),
  learningPathID: (learningPathID) => ({ target: 'learningPath', learningPathID }),
};

/** Keeps what the link leads to until somebody is signed in. */
export function keepLinkTarget(link: LinkParameters = {}): void {
  for (const [key, target] of Object.entries(targets)) {
    const value = link[key as keyof LinkParameters];
    if (value) store.dispatch(setSSOParameters(target(value)));
  }
}
