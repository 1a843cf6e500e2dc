/*
 * Shows the files and links of a group in a searchable, paged list, with a bar for adding more
 * below it. Pages come from loadResources through useGroupPages, which also gets the stored
 * resources and the callback that keeps new ones. The same pages object goes to resourceActions,
 * so that adding or deleting can make the list load again.
 */
import { StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { actuatedNormalize } from '@/core/ui';
import { AddedView } from '@/core/ui/added';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { BarButton, ButtonBar } from '@/core/ui/ButtonBar';
import type { AttachmentRecord, SocialgroupDetail } from '@/net/records';
import { AttachmentRow } from '@/players';
import { SearchedList } from '../SearchedList';
import { useGroupPages } from '../useGroupPages';
import { loadResources } from './loadResources';
import { resourceActions } from './resourceActions';

interface Props {
  socialGroup: SocialgroupDetail;
  canMakeOperation: boolean;
  /** What was loaded on the first visit. */
  resources: readonly AttachmentRecord[];
  setResources: (resources: readonly AttachmentRecord[]) => void;
}

/**
 * Managers are exempt from OnlyManagersCanAddResource but not from CanAddResource. Where both are
 * true the result is IsUserManager itself.
 */
const canAdd = ({ CanAddResource, OnlyManagersCanAddResource, IsUserManager }: SocialgroupDetail) =>
  CanAddResource && (!OnlyManagersCanAddResource || IsUserManager);

/**
 * Defined outside the component, these functions stay the same from one drawing to the next.
 */
const keyOf = ({ id }: AttachmentRecord) => id;
const ownIds = (resources: readonly AttachmentRecord[]) => resources.map(keyOf);

/** The files and links that a group collects. */
export function SocialgroupResourcesTab(props: Props) {
  // The two renamed props match the option names that useGroupPages takes.
  const { socialGroup, canMakeOperation, resources: stored, setResources: keep } = props;
  const { searchResource, noResource, addResource } = useLanguage();
  // Everything besides pages is gathered in search and goes to SearchedList as its `from`.
  const { pages, ...search } = useGroupPages(
    (skip, take, keyword) => loadResources(socialGroup.Id, skip, take, keyword),
    { keyOf, stored, ownIds, keep },
  );
  // Built anew at each drawing, which costs little: it only makes closures over the group's id and
  // the pages' functions.
  const { showChoice, deleteResource } = resourceActions(socialGroup.Id, pages);
  return (
    <View style={styles.tab}>
      <SearchedList
        from={search}
        placeholder={searchResource}
        pages={pages}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <AddedView id={item.id}>
            <AttachmentRow
              item={item}
              socialGroup
              deleteResource={(id) => void deleteResource(id)}
            />
          </AddedView>
        )}
        contentContainerStyle={styles.list}
        empty={
          <EmptyStateView
            couldntFindIcon={require('@assets/images/folderIcon.png')}
            couldntFindText={noResource}
          />
        }
      />
      {canMakeOperation && canAdd(socialGroup) && (
        <ButtonBar>
          <BarButton text={addResource} onPress={showChoice} />
        </ButtonBar>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  list: { gap: actuatedNormalize(10), paddingHorizontal: '5%', paddingVertical: 4 },
});
