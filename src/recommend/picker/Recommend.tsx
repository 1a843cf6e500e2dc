/*
 * Lets the user pick people or groups and sends the choice off, for whichever purpose the
 * parameters set. The mode from modeOf supplies the loader and the words, while this screen holds
 * the search, the selection and the paging. Sending hands the choice to sendToChosen and leaves
 * the screen without waiting for the reply.
 */
import { useEffect, useRef, useState } from 'react';
import { useLanguage } from '@/core/language';
import { useLeave } from '@/core/navigation/useLeave';
import { useParams } from '@/core/navigation/useParams';
import { BarButton } from '@/core/ui/ButtonBar';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { useHeader } from '@/core/ui/headers';
import { usePages } from '@/core/ui/usePages';
import { useSearch } from '@/core/ui/useSearch';
import { gaSendView } from '@/net/usageLogs';
import { PeoplePicker } from '../PeoplePicker';
import { useChosen } from '../useChosen';
import { modeOf, type Target } from './modes';
import { sendToChosen } from './sendToChosen';

const take = 30;
const delay = 750;
const shortest = 3;

/** A person and a group may have the same id. */
const keyOf = ({ id, type }: Target) => `${type} ${id}`;

/** Whom something is recommended to, a course is requested for, or a group invites. */
export default function Recommend() {
  const params = useParams('Recommend');
  const texts = useLanguage();
  const mode = modeOf(params);
  const selection = useChosen(keyOf);
  const { leave } = useLeave();
  const [isDirect, setDirect] = useState(true);
  // The minimum of 0 leaves the limit on length to question below, so that shortening the text can
  // bring the full list back.
  const search = useSearch({ search: () => void pages.refresh(), shortest: 0, delay });
  const question = () => {
    const keyword = search.keyword();
    // "ad" is sent as an empty keyword, "ada" as typed.
    return { keyword: keyword.length < shortest ? '' : keyword, isDirect };
  };
  const pages = usePages((skip, count, asked) => mode.load(params, asked, skip, count), {
    take,
    question,
    keyOf,
  });
  const { refresh } = pages;
  useHeader({ title: params.navigationHeaderTitle });
  useEffect(() => gaSendView('Recommend'), []);
  // Loads the first page on mount and starts over when the option for direct reports is switched.
  useEffect(() => void refresh(), [refresh, isDirect]);

  const { chosen } = selection;
  // A ref changes at once, whereas state would only change with the next render, and a quick
  // second press would send twice.
  const isSent = useRef(false);
  const send = () => {
    if (isSent.current) return;
    isSent.current = true;
    void sendToChosen(params, chosen);
    leave();
  };
  // Also decides whether the button works: two chosen give "(2)", none gives an empty string,
  // which disables it.
  const count = chosen.length > 0 ? `(${chosen.length})` : '';
  return (
    <PeoplePicker
      placeholder={texts[mode.placeholder]}
      search={search}
      option={
        params.forRequestForEmployees
          ? {
              text: texts.bringOnlyLevelOneEmployees,
              isTicked: isDirect,
              onPress: () => setDirect(!isDirect),
            }
          : undefined
      }
      pages={pages}
      keyOf={keyOf}
      selection={selection}
      empty={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/searchIcon.png')}
          couldntFindText={texts.couldntFindWhatYouSearched}
        />
      }
      buttons={
        <BarButton
          look="blue"
          text={`${texts[mode.action]} ${count}`}
          disabled={!count}
          onPress={send}
        />
      }
    />
  );
}
