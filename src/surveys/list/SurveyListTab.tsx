/*
 * Shows one tab's share of the surveys as a paged list. The surveys of both tabs arrive together;
 * this picks its own and passes the rest of the hook's result on to `PagedList`.
 */
import { useMemo } from 'react';
import { useLanguage } from '@/core/language';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { PagedList } from '@/core/ui/PagedList';
import { openPoll } from './openPoll';
import { SurveyListItemComponent } from './SurveyListItemComponent';
import type { usePolls } from './usePolls';

interface Props {
  polls: ReturnType<typeof usePolls>;
  /** The surveys to answer, or those that can be answered again. */
  notAnswered: boolean;
}

export function SurveyListTab({ polls: { polls, ...paging }, notAnswered }: Props) {
  const { noSurvey } = useLanguage();
  // Undefined until a first page has come, which keeps a list not yet loaded apart from an empty
  // one. Places are counted after this filter, so the index given to `openPoll` is the one within
  // the tab.
  const items = useMemo(
    () => polls?.filter((poll) => poll.notAnswered === notAnswered),
    [polls, notAnswered],
  );
  return (
    <PagedList
      pages={{ ...paging, items }}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <SurveyListItemComponent poll={item} onPress={() => void openPoll(item, index)} />
      )}
      keyboardShouldPersistTaps="handled"
      empty={
        <EmptyStateView
          couldntFindIcon={require('@assets/images/bookIcon.png')}
          couldntFindText={noSurvey}
        />
      }
    />
  );
}
