import { editionConfig } from '@/core/edition';
import { LogPagesEnumaration, WallPostRelObjectType as kinds } from '@/core/enumerations';
import { replaceWith, turkishToUpper, type LanguageKey, language } from '@/core/language';
import { openActivity } from '@/core/links/openActivity';
import { openOutside } from '@/core/links/openOutside';
import { openSocialgroup } from '@/core/links/openSocialgroup';
import { openUnitOfCourse } from '@/core/links/openUnitOfCourse';
import { fullName } from '@/core/text';
import type { SocialgroupDetail, WallPost } from '@/net/records';
import { sendClickUserLog } from '@/net/usageLogs';

interface Kind {
  /** Says what the author did, in the place of a text. */
  line?: LanguageKey;
  /** Where the picture's path stands. */
  picture?: 'WallPostRelObjectURL' | 'SmallImageUrl';
  /** What a tap on the text opens, instead of the post itself. */
  open?: (post: WallPost) => unknown;
}

/** Addresses of the customer's own pages are written without the customer's. */
function openPage({ WallPostRelObjectURL: address = '' }: WallPost) {
  const isWhole = /^[a-z][a-z0-9+.-]*:/i.test(address);
  return openOutside(isWhole ? address : editionConfig.imageBaseUrl + address.replace(/^\//, ''));
}
const page: Kind = { picture: 'SmallImageUrl', open: openPage };

const table: Partial<Record<number, Kind>> = {
  [kinds.RecommendEducation]: {
    line: 'educationRecommandationSuffix',
    picture: 'WallPostRelObjectURL',
    open: (post) => openUnitOfCourse(post.WallPostRelReferenceID),
  },
  [kinds.RecommendedWiki]: page,
  [kinds.RecommendSocialGroup]: {
    line: 'groupRecommandationSuffix',
    picture: 'WallPostRelObjectURL',
    open: (post) => openSocialgroup(post.WallPostRelReferenceID),
  },
  [kinds.AddFileToGroup]: { line: 'groupAddFileSuffix' },
  [kinds.AddLinkToGroup]: { line: 'groupAddLinkSuffix' },
  [kinds.RecommendedBlog]: page,
  [kinds.RecommendedActivity]: {
    line: 'activityRecommandationSuffix',
    picture: 'WallPostRelObjectURL',
    open: (post) => openActivity(post.WallPostRelReferenceID),
  },
};

const hasObject = ({ WallPostRelObjectID }: WallPost) => WallPostRelObjectID !== -1;

function authorOf({ Owner }: WallPost): string {
  return turkishToUpper(fullName(Owner));
}

/** What a post recommends or announces, as its card shows it; an ordinary post has none of it. */
export function relatedObjectOf(post: WallPost) {
  const { WallPostRelObjectType: type, WallPostRelObjectName: name } = post;
  const { line, picture, open }: Kind = table[type] ?? {};
  return {
    line:
      line && hasObject(post) ? replaceWith(language[line] as string, authorOf(post)) : undefined,
    picture: (picture && post[picture]) || undefined,
    name: (open && name) || undefined,
    // A unit is only known by its course.
    open: open && (type !== kinds.RecommendEducation || hasObject(post)) ? open : undefined,
  };
}

/** Tells the server that something recommended was pressed. */
export function logPress(post: WallPost, { ObjectId }: SocialgroupDetail): void {
  const type = post.WallPostRelObjectType;
  if (!table[type]?.open) return;
  sendClickUserLog({
    Page: LogPagesEnumaration.Sosyal_Gruplar,
    ObjectID: hasObject(post) ? post.WallPostRelObjectID : ObjectId,
    ...(type === kinds.RecommendedActivity && { RelatedActivityID: post.WallPostRelReferenceID }),
  });
}
