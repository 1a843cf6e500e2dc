import { openActivity } from '@/core/links/openActivity';
import { openMentionedGroup } from '@/core/links/openSocialgroup';
import { openUserCard } from '@/core/links/openUserCard';
import { sendClickUserLog } from '@/net/usageLogs';
import type { Mention } from './mentionMarkup';

const targets: Partial<Record<number, (id: number) => unknown>> = {
  1: (id) => openUserCard(id),
  6: (id) => openMentionedGroup(id),
  37: (id) => openActivity(id),
};

/** Opens who or what is mentioned; `Page` tells the server where that was. */
export function pressMention({ type, referenceID, id }: Mention, Page: number): void {
  sendClickUserLog({ Page, ObjectID: Number(id) });
  void targets[Number(type)]?.(Number(referenceID));
}
