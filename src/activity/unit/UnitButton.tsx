/*
 * Decides what the one button under a unit does and carries it out. `aboutButton` picks the label
 * and the action from the state of the unit and the lists. Registering with a single offer reports
 * the new id to the parent, which passes it back as `joined`; opening then prefers that id.
 */
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import { refreshActivities } from '@/core/session/refreshActivities';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store } from '@/core/store';
import { activityCheckRegistered } from '@/net/activities';
import type { UnitRecord } from '@/net/records';
import type { OtherActivities } from '@/net/units';
import { RegisterButton } from '../registration/RegisterButton';
import { aboutButton } from './aboutButton';
import { registerToOther } from './registerToOther';

/** Opens the user's own activity, or tells that they are in none and leaves the unit. */
async function openActivity(activityId?: number): Promise<void> {
  // Without an id, or with 0, no request is made and the value stays falsy, which leads to the
  // dialog below.
  const activity = activityId && (await activityCheckRegistered(activityId)).activityList.activity;
  if (activity) {
    const { title } = activity;
    void NavigationService.navigate('ActivityDetail', { activity, headerShown: true, title });
    return;
  }
  const { warning: header, userNotRegisteredToCourse: text } = language;
  store.dispatch(
    show(modals.lockedInfo, { header, text, func: () => void NavigationService.goBack() }),
  );
}

interface Props {
  unit: UnitRecord;
  others: OtherActivities;
  /** The activity that the user has got into here. */
  joined?: number;
  onJoined: (activityId: number) => void;
  recommendationID?: number | string | null;
  /** There is more than one to choose from. */
  chooseOffer: () => void;
}

/** Leads from a unit to an activity with its content: the user's own, or one to register to. */
export function UnitButton(props: Props) {
  const { unit, others, joined, onJoined, recommendationID, chooseOffer } = props;
  const language = useLanguage();
  const isCatalogue = useSwitch(isCatalogModeOpen);
  const { registered, canRegister: offers } = others;
  const [offer] = offers;
  // `found` asks whether any field of the first offer is exactly true. For `{ id: 8, title: 'Group
  // 1', activityStatus: 0 }` it is false; a 1 would not count either.
  const button = aboutButton({
    isRegistered: Boolean(unit.course?.isRegistered),
    hasJustRegistered: joined !== undefined,
    canRegister: Boolean(unit.course?.canRegisterCourse),
    offers: offers.length,
    found: Object.values(offer ?? {}).includes(true),
    isCatalogue,
  });
  if (!button) return null;

  function register(): void {
    // Only a single offer can be registered to from here. With none or several, the parent shows
    // the list.
    if (!offer || offers.length > 1) return chooseOffer();
    registerToOther(offer, {
      recommendationID,
      onRegistered: async (activityId) => {
        refreshActivities.raise();
        // The page learns of the id before anything opens, so it is up to date when the user comes
        // back.
        onJoined(activityId);
        if (isCatalogue) return openActivity(activityId);
        const { info: header, registerCompleted: text } = language;
        store.dispatch(show(modals.info, { header, text }));
      },
    });
  }
  function open(): void {
    // With `||`, an id of 0 passes on to the next source. The id just joined comes first because
    // the unit may still name another activity: with `joined` 9 and `unit.activity` 7, 9 is
    // opened.
    const target = joined || unit.activity || unit.activityID || registered[0]?.id;
    void perform(() => openActivity(target));
  }
  return (
    <RegisterButton
      label={language[button.label]}
      onPress={button.does === 'register' ? register : open}
    />
  );
}
