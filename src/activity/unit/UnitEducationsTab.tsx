/*
 * Shows the activities that hold a unit's content in one scrolling list, the user's own first and
 * the offered ones after them. The lists belong to the parent, and this tab asks for them again
 * when the user returns to it. Pressing an own activity opens it, while pressing an offer starts
 * the registration and opens what comes of it. A catalogue changes the headings, the buttons and
 * the step between registering and opening.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { language, useLanguage } from '@/core/language';
import { modals, show } from '@/core/modal';
import { NavigationService } from '@/core/navigation';
import { useReturn } from '@/core/navigation/useReturn';
import { isCatalogModeOpen } from '@/core/rules/switches';
import { useSwitch } from '@/core/rules/useSwitch';
import { store } from '@/core/store';
import { actuatedNormalize, designWidth, fontFamily, Text, useThemeColors } from '@/core/ui';
import { EmptyStateView } from '@/core/ui/EmptyStateView';
import { Loaded } from '@/core/ui/Loaded';
import type { useLoad } from '@/core/ui/useLoad';
import type { UnitRecord } from '@/net/records';
import type { OtherActivities, OtherActivity } from '@/net/units';
import { OfferedActivityRow, RegisteredActivityRow } from './OtherActivityRow';
import { needsMore, registerToOther } from './registerToOther';

interface Props {
  unit: UnitRecord;
  others: ReturnType<typeof useLoad<OtherActivities>>;
}

/** The activities that hold a unit's content: the user's own, and those that they may get into. */
export function UnitEducationsTab({ unit, others }: Props) {
  // Taken from the parent's load, so a reload here also renews its banners and its button.
  const { reload } = others;
  // An activity that was opened from here may have moved from one list to the other.
  useReturn(() => void reload());
  return <Loaded from={others}>{(lists) => <Lists {...lists} unit={unit} />}</Loaded>;
}

const open = (activityId: number, title: string) =>
  NavigationService.push('ActivityDetail', {
    activityId,
    title,
    fromSuggested: false,
    headerShown: true,
  });

/**
 * Runs on a press, outside rendering, where hooks can't be used. It therefore reads the texts and
 * the switch directly, as they are at that moment.
 */
function register(offer: OtherActivity): void {
  const { info: header, registerCompleted: text } = language;
  registerToOther(offer, {
    onRegistered: (activityId) => {
      // Opens the id that the registration brought, which may differ from the offer's own. The
      // title still comes from the offer, because the answer passes on nothing but an id. A
      // catalogue opens it at once; otherwise the dialog does so through `func`.
      const func = () => open(activityId, offer.title);
      if (isCatalogModeOpen()) func();
      else store.dispatch(show(modals.lockedInfo, { header, text, func }));
    },
  });
}

function Lists({ registered, canRegister, unit }: OtherActivities & { unit: UnitRecord }) {
  const texts = useLanguage();
  // Read through the hook here, so the list is drawn again when the switch changes.
  const isCatalogue = useSwitch(isCatalogModeOpen);
  const { noCoursesFound, openCatalogRegisteredCourses, goToActivity } = texts;
  // The two lengths are added, so one filled list is enough to get past the empty state.
  if (registered.length + canRegister.length === 0)
    return (
      <EmptyStateView
        couldntFindIcon={require('@assets/images/bookIcon.png')}
        couldntFindHeader={noCoursesFound}
      />
    );
  // In a catalogue both lists run on under one heading, which is there even if the user has no
  // activity yet. Elsewhere each filled list has its own. This decides the lines between rows:
  // with two own activities and one offer, a catalogue draws a line above the offer, while
  // elsewhere the second heading parts them. An offer that `needsMore` keeps the word for
  // registering in a catalogue too.
  return (
    <ScrollView contentContainerStyle={styles.list}>
      {isCatalogue && <Heading text={openCatalogRegisteredCourses} />}
      {!isCatalogue && registered.length > 0 && <Heading text={texts.registeredCourses} />}
      {registered.map((activity, place) => (
        <View key={activity.id}>
          {place > 0 && <Separator />}
          <RegisteredActivityRow
            activity={activity}
            isCurrent={activity.id === unit.activity}
            courseTitle={unit.course?.title}
            button={isCatalogue ? goToActivity : undefined}
            onPress={() => open(activity.id, activity.title)}
          />
        </View>
      ))}
      {!isCatalogue && canRegister.length > 0 && (
        <Heading text={texts.canRegisterTrainings} isOpen />
      )}
      {canRegister.map((activity, place) => (
        <View key={activity.id}>
          {(place > 0 || (isCatalogue && registered.length > 0)) && <Separator />}
          <OfferedActivityRow
            activity={activity}
            button={isCatalogue && !needsMore(activity) ? goToActivity : texts.register}
            onPress={() => register(activity)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

/** A ticked box stands above what the user has, an empty one above what they could have. */
function Heading({ text, isOpen }: { text: string; isOpen?: boolean }) {
  // Leaving out `isOpen` gives the ticked box. The box, the tick and the words share one theme
  // colour.
  const { primaryTextColor: color } = useThemeColors();
  return (
    <View style={styles.heading}>
      <View style={[styles.box, { borderColor: color }]}>
        {!isOpen && (
          <Image
            source={require('@assets/images/checkIcon.png')}
            tintColor={color}
            style={styles.tick}
          />
        )}
      </View>
      <Text accessibilityRole="header" style={[styles.headingText, { color }]}>
        {text}
      </Text>
    </View>
  );
}

function Separator() {
  const { questionSeperator: backgroundColor } = useThemeColors();
  return <View style={[styles.separator, { backgroundColor }]} />;
}

const styles = StyleSheet.create({
  list: { paddingBottom: actuatedNormalize(32), paddingHorizontal: designWidth / 18 },
  heading: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 10,
    paddingBottom: 6,
    paddingTop: 18,
  },
  box: {
    alignItems: 'center',
    borderRadius: 4,
    borderWidth: 1.5,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  tick: { height: 12, width: 12 },
  headingText: { flex: 1, fontFamily: fontFamily.bold, fontSize: actuatedNormalize(16) },
  separator: { height: 1 },
});
