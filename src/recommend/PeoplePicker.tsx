/*
 * Draws a screen for choosing from a searchable list: search field, optional filter and total at
 * the top, tickable rows in the middle, then the names chosen so far and the caller's buttons. It
 * keeps no search text, pages or selection of its own; these come in as props, and taps go back
 * through `selection.toggle` or the caller's `onPress`.
 */
import type { ReactElement, ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { withCommas } from '@/core/text';
import {
  actuatedNormalize,
  Colors,
  designWidth,
  sized,
  GreyText,
  Text,
  useThemeColors,
} from '@/core/ui';
import { ButtonBar } from '@/core/ui/ButtonBar';
import { CheckRow } from '@/core/ui/CheckRow';
import { IconButton } from '@/core/ui/IconButton';
import { PagedList, type PagedListProps } from '@/core/ui/PagedList';
import { aroundNumber, PartedText } from '@/core/ui/PartedText';
import { SearchField } from '@/core/ui/SearchField';
import type { useSearch } from '@/core/ui/useSearch';
import { UserPhoto } from '@/core/ui/UserPhoto';
import type { useChosen } from './useChosen';

/**
 * The least an item needs in order to be drawn. Callbacks still receive the caller's full type
 * `T`.
 */
interface Choice {
  title: string;
  photo?: string;
}

interface Props<T> {
  /** Stands above the search. */
  above?: ReactNode;
  placeholder: string;
  /**
   * The field is marked as found once the text has more than 2 characters and the pages are not
   * busy: "an" is too short, "ann" is enough.
   */
  search: ReturnType<typeof useSearch>;
  /** Narrows the list. */
  option?: { text: string; isTicked: boolean; onPress: () => void };
  /**
   * The total is shown only when it is above zero and at least one item is loaded.
   */
  pages: PagedListProps<T>['pages'] & { total?: number };
  /**
   * Must differ between items, since the list uses it as the row key.
   */
  keyOf: (item: T) => string;
  empty: ReactElement;
  /**
   * Decides the ticks and the names below the list even when `onPress` replaces the toggling.
   */
  selection: ReturnType<typeof useChosen<T>>;
  /** Instead of taking whatever is tapped. */
  onPress?: (item: T) => void;
  /**
   * Only passed on to the row; `choose` does not ask it again.
   */
  isBarred?: (item: T) => boolean;
  /** What becomes of the chosen ones. */
  buttons: ReactNode;
}

/** A list that is searched for people and groups to choose. */
export function PeoplePicker<T extends Choice>(props: Props<T>) {
  const { search, option, pages, keyOf, selection, isBarred } = props;
  // With an `onPress` of its own, the caller has to change the selection itself if a tap should
  // tick a row.
  const { onPress = selection.toggle } = props;
  const { backgroundColor } = useThemeColors();
  // Also given to the list as `extraData`, so that rows can be redrawn when the ticks change but
  // the pages don't. This works by identity: a changed selection needs a new array.
  const { chosen } = selection;
  // The list lets taps through to its rows while the keyboard is open, so a single tap chooses,
  // but the keyboard then has to be closed by hand.
  const choose = (item: T) => {
    // It covers what the choice leads to.
    Keyboard.dismiss();
    onPress(item);
  };
  // The strip of names exists only while something is chosen; it sits outside the list and so
  // doesn't scroll away.
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <View style={styles.top}>
        {props.above}
        <SearchField
          search={search}
          placeholder={props.placeholder}
          isFound={search.text.length > 2 && !pages.busy}
        />
        {option && <CheckRow {...option} />}
        {!!pages.total && !!pages.items?.length && <Total count={pages.total} />}
      </View>
      <PagedList
        pages={pages}
        keyboardShouldPersistTaps="handled"
        keyExtractor={keyOf}
        extraData={chosen}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <CheckRow
            text={item.title}
            isTicked={selection.isChosen(item)}
            isBarred={isBarred?.(item)}
            onPress={() => choose(item)}
          >
            <UserPhoto path={item.photo} size={designWidth / 10} />
          </CheckRow>
        )}
        empty={props.empty}
      />
      {chosen.length > 0 && (
        <Chosen names={withCommas(chosen.map(({ title }) => title))} onClear={selection.clear} />
      )}
      <ButtonBar>{props.buttons}</ButtonBar>
    </View>
  );
}

function Total({ count }: { count: number }) {
  const { showingTotalXResults: text } = useLanguage();
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Text style={{ color }}>
      <PartedText text={aroundNumber(text, count)} />
    </Text>
  );
}

/**
 * The names come as one joined string and are cut after three lines, whereas `onClear` empties the
 * whole selection, including those not visible.
 */
function Chosen({ names, onClear }: { names: string; onClear: () => void }) {
  const { clean } = useLanguage();
  return (
    <View style={styles.chosen}>
      <GreyText numberOfLines={3} style={styles.names}>
        {names}
      </GreyText>
      <IconButton
        label={clean}
        icon={require('@assets/images/closeIcon.png')}
        size={actuatedNormalize(14)}
        color={Colors.primaryGray}
        hitSlop={12}
        onPress={onClear}
      />
    </View>
  );
}

/**
 * Shared by the top, the list and the strip of names so that their edges line up.
 */
const side = '5%';

const styles = StyleSheet.create({
  screen: { flex: 1 },
  top: { gap: 8, paddingHorizontal: side, paddingVertical: 12 },
  list: { paddingBottom: 20, paddingHorizontal: side },
  chosen: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    paddingHorizontal: side,
    paddingVertical: 10,
  },
  names: { flex: 1, fontSize: sized(15) },
});
