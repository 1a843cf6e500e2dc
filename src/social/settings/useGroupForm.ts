/*
 * Holds the form of one group while it is edited, uploads its pictures and sends it to the server.
 * Each edit goes through change and so through withChoice; selectImage ends there too, once the
 * upload has given an id. saveOrUpdateGroup checks that both pictures are there, sends the
 * settings and, if that worked, decides where the user goes next. The form of the first render is
 * kept to tell whether anything was edited.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { chooseFiles } from '@/core/ui/form/chooseFiles';
import { language } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { perform } from '@/core/session/ask';
import { store } from '@/core/store';
import { serverText } from '@/core/text/htmlWords';
import { StyleVariables } from '@/core/ui';
import { asFailure, failureText } from '@/net/failure';
import { refusalOf, uploadFile } from '@/net/files';
import type { ParamsOf } from '@/core/navigation/routes';
import { useHeldScreen } from '@/core/navigation/useHeldScreen';
import { useLeave } from '@/core/navigation/useLeave';
import { createNewGroup, updateGroup } from '@/net/socialgroups';
import { formFor, settingsOf, withChoice, type GroupForm } from './groupForm';

const tell = (text: string) => store.dispatch(show(modals.error, { text }));

function warn(text: string): void {
  const { warning: header, ok: buttonText } = language;
  const backDropOpacity = StyleVariables.backdropOpacity;
  store.dispatch(show(modals.info, { header, text, buttonText, backDropOpacity }));
}

/** A group's settings until they are saved. Pictures are sent as soon as they are chosen. */
export function useGroupForm(params: ParamsOf<'CreateSocialgroup'>) {
  const { socialgroupDetail: group, refreshForUpdateGroup } = params;
  const [saved] = useState(() => formFor(group));
  const [form, setForm] = useState(saved);
  // Compares identity, not content: withChoice returns a new object, so text that was typed and
  // erased again still counts as a change.
  const letGo = useHeldScreen(form !== saved);
  const { isHere, leave } = useLeave();
  const { isFocused } = useNavigation();
  // An upload may end after more typing. Merging into before keeps that text, where the form
  // captured when the upload began would drop it.
  const change = (choice: Partial<GroupForm>) => setForm((before) => withChoice(before, choice));

  const selectImage = async (field: 'coverImageId' | 'profileImageId') => {
    const [file] = await chooseFiles('photos');
    if (!file) return;
    await perform(
      async () => change({ [field]: Number(await uploadFile(file)) }),
      (reason) => tell(refusalOf(reason) ?? failureText(reason)),
    );
  };

  const saveOrUpdateGroup = async () => {
    // Past these two checks both ids are set, so Number in settingsOf doesn't meet undefined,
    // which would give NaN.
    if (!form.coverImageId) return warn(language.coverPicCantBeEmpty);
    if (!form.profileImageId) return warn(language.profilePicCantBeEmpty);
    const settings = settingsOf(form, group);
    const isSaved = await perform(
      () =>
        group ? updateGroup({ ...settings, ObjectId: group.ObjectId }) : createNewGroup(settings),
      (reason) => tell(serverText(asFailure(reason).response?.data) ?? failureText(reason)),
    );
    // Without a save, letGo isn't called and the edits stay in the form for another try.
    if (!isSaved) return;
    letGo();
    // Asked after the request, not before it, since the user may have opened another screen in the
    // meantime.
    const isCovered = isHere() && !isFocused();
    if (isCovered) return leave();
    if (group) refreshForUpdateGroup?.();
    else if (!NavigationService.returnToHeld())
      void NavigationService.navigate('Home', { screen: 'Shared' });
  };

  return { form, change, selectImage, saveOrUpdateGroup };
}
