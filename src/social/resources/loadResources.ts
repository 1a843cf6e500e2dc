/*
 * Fetches a page of a group's resources and renames their fields to those of an attachment, the
 * shape that AttachmentRow is given.
 */
import type { AttachmentRecord, GroupResource } from '@/net/records';
import { getSocialgroupResources } from '@/net/socialgroups';

const asAttachment = (resource: GroupResource): AttachmentRecord => ({
  id: resource.Id,
  fileType: resource.ContentType,
  fileUrl: resource.ResourceUrl,
  size: resource.ResourceFileSize,
  attachmentName: resource.ResourceName,
  CanDeleteResource: resource.CanDeleteResource,
});

/** A page of what a group collects. */
export async function loadResources(groupId: number, skip: number, take: number, keyword: string) {
  const { data } = await getSocialgroupResources(groupId, take, skip, keyword);
  // received is taken from the answer itself, not from the length of items.
  return { items: data.entries.map(asAttachment), received: data.received };
}
