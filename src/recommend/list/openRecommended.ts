/*
 * Opens what a recommendation is about, or the person or group that a card names. A table maps the
 * kind of object to an opener; groups, units and activities are first fetched through ask, and
 * nothing is navigated to if that yields nothing. Pages need no request, as their address is in
 * the record. The openers run without being awaited, so callers return at once.
 */
import { openObject } from '@/catalog';
import {
  LogPagesEnumaration,
  recommendedObjectType,
  suggestionListType,
} from '@/core/enumerations';
import { editionConfig } from '@/core/edition';
import { language } from '@/core/language';
import { openOutside } from '@/core/links/openOutside';
import { refuseSocialgroup } from '@/core/links/openSocialgroup';
import { openUserCard } from '@/core/links/openUserCard';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { ask } from '@/core/session/ask';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { store } from '@/core/store';
import { getActivity } from '@/net/activities';
import type { ActivityRecord, ObjectListItem, RecommendationRecord } from '@/net/records';
import { getSocialgroupDetail } from '@/net/socialgroups';
import { getUnit, registeredCourses } from '@/net/units';
import { sendClickUserLog } from '@/net/usageLogs';
import type { Party } from './recipients';

const member = 1;
const saysNothing = () => undefined;

async function openGroup(id: number, title: string): Promise<void> {
  // A missing group is reported with an error window, whereas the openers for units and activities
  // pass a callback that stays silent.
  const onMissing = () =>
    void store.dispatch(show(modals.error, { text: language.unexpectedError }));
  const group = await ask(async () => (await getSocialgroupDetail(id)).data, { onMissing });
  if (!group) return;
  const isMember = group.UserStatus === member;
  // Somebody who isn't a member gets in only if the content is public. Members pass either way,
  // and only they get the three-dot icon.
  if (!isMember && !group.IsContentPublic) return refuseSocialgroup(group, language.failed);
  const params = { socialgroupId: id, title, showThreeDotIcon: isMember };
  void NavigationService.navigate('SocialgroupContent', params);
}

export function openParty({ id, isGroup, name }: Party): void {
  // Compares with undefined, not by truthiness, so an id of 0 would still be opened. A party
  // without an id does nothing.
  if (id !== undefined) void (isGroup ? openGroup(id, name) : openUserCard(id, true));
}

async function openUnit({ CourseID, RecommendationID }: RecommendationRecord): Promise<void> {
  const load = async () => (await getUnit(CourseID, RecommendationID)).activityList?.unit;
  const unit = await ask(load, { onMissing: saysNothing });
  if (unit)
    void NavigationService.navigate('UnitDetail', { unit, recommendationID: RecommendationID });
}

/** What tells whether the user began the activity once and left it: then it can be resumed. */
async function earlierAttempt(activity: ActivityRecord): Promise<Partial<ObjectListItem>> {
  const courseId = activity.unitordirectories?.[0]?.unit?.course?.id;
  if (!isCatalogModeOpen() || courseId === undefined) return {};
  const { data } = await registeredCourses(courseId);
  const [only, ...others] = data.canRegister;
  // Only a single entry that isn't approved yet says something about an earlier attempt. With
  // none, with two or more, or with an approved one the result is empty, and the item built from
  // it simply lacks these fields.
  if (!only || others.length > 0 || only.isApprovedActivity) return {};
  return {
    activityStatus: only.activityStatus,
    classUnitCount: Number(only.hasInClassUnit ?? false),
    virtualClassUnitCount: Number(only.hasVirtualClassUnit ?? false),
  };
}

async function openActivity(record: RecommendationRecord): Promise<void> {
  const { ReferenceID: referenceID, RecommendationID, Name: title } = record;
  // Both requests run inside the one function given to ask, so a rejection of either rejects the
  // whole load. The attempt is only asked for once the activity is known to exist.
  const load = async () => {
    const { data } = await getActivity(referenceID, true);
    const activity = data.activityList?.activity;
    return activity && { activity, attempt: await earlierAttempt(activity) };
  };
  const found = await ask(load, { onMissing: saysNothing });
  if (!found) return;
  // The attempt is spread before objectType and isRegistered, so these two keep the values set
  // here whatever the attempt contains.
  const item = {
    id: referenceID,
    referenceID,
    title,
    recommendationCode: String(RecommendationID),
    ...found.attempt,
    objectType: suggestionListType.activity,
    isRegistered: Boolean(found.activity.isRegistered),
  };
  openObject(item, {
    opens: [suggestionListType.activity],
    passesRecommendation: true,
    asksToResume: true,
    checksApproval: isCatalogModeOpen(),
  });
}

/**
 * True for text that starts with a scheme and a colon, or with two slashes. "Mailto:x" matches
 * because case is ignored; "pages/a" doesn't, and gets the base address in front of it.
 */
const isAbsolute = (address: string) => /^([a-z][a-z\d+.-]*:|\/\/)/i.test(address.trim());

async function openPage({ Url }: RecommendationRecord): Promise<void> {
  if (!Url) return;
  const address = isAbsolute(Url) ? Url.trim() : editionConfig.imageBaseUrl + Url;
  // Other schemes end here without a message: "mailto:x" counts as absolute above but isn't
  // opened.
  if (/^https?:/i.test(address)) await openOutside(address);
}

const { unit, activity, socialGroup, topicOfInterest, blogText, wiki } = recommendedObjectType;

/**
 * Partial, because kinds may be absent: looking one of those up gives undefined, which
 * openRecommended has to check.
 */
const openers: Partial<
  Record<
    NonNullable<RecommendationRecord['ObjectType']>,
    (record: RecommendationRecord) => Promise<void>
  >
> = {
  [unit]: openUnit,
  [activity]: openActivity,
  [socialGroup]: ({ ReferenceID, Name }) => openGroup(ReferenceID, Name),
  [topicOfInterest]: openPage,
  [blogText]: openPage,
  [wiki]: openPage,
};

/** Opens what was recommended; some kinds have nothing to open. */
export function openRecommended(record: RecommendationRecord, ItemOrder: number): void {
  // Stops for a record without a kind as well as for a kind without an opener, and then no click
  // is logged either. For the others the click is logged without waiting to see whether the
  // opening succeeds.
  const open = record.ObjectType && openers[record.ObjectType];
  if (!open) return;
  void open(record);
  sendClickUserLog({
    ItemOrder,
    ObjectID: record.ObjectID,
    Page: LogPagesEnumaration.Oneriler_Kim_Neyi_Onerdi,
  });
}
