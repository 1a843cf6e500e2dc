import type { AttachmentRecord, GroupResource } from '@/net/records';
import { countOf, recordsOf } from '@/net/recordsOf';
import { getSocialgroupResources } from '@/net/socialgroups';

const asAttachment = (resource: GroupResource): AttachmentRecord => ({
  id: resource.Id,
  fileType: resource.ContentType ?? '',
  fileUrl: resource.ResourceUrl ?? undefined,
  size: resource.ResourceFileSize,
  attachmentName: String(resource.ResourceName ?? ''),
  CanDeleteResource: resource.CanDeleteResource,
});

/** A page of what a group collects. */
export async function loadResources(groupId: number, skip: number, take: number, keyword: string) {
  const { data } = await getSocialgroupResources(groupId, take, skip, keyword);
  const items = recordsOf(data, ({ Id }) => typeof Id === 'number').map(asAttachment);
  return { items, received: countOf(data) };
}
