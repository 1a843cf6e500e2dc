import { useEffect, useState, type ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { NavigationService } from '@/core/navigation';
import { useParams } from '@/core/navigation/useParams';
import { useAppSelector } from '@/core/store';
import { fullName } from '@/core/text';
import {
  actuatedNormalize,
  designWidth,
  fontFamily,
  getInputStyleProps,
  GreyText,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { Failure } from '@/core/ui/Failure';
import { useHeader } from '@/core/ui/headers';
import { useLoad } from '@/core/ui/useLoad';
import { UserPhoto } from '@/core/ui/UserPhoto';
import { Spinner } from '@/core/ui/Spinner';
import { loadInstructor, type InstructorProfile } from '@/net/instructors';
import { gaSendView } from '@/net/usageLogs';
import { instructorId } from './params';

/** Who somebody is that teaches here, and the way to write to them. */
export default function Instructor() {
  const { instructor: person, unitID, survey } = useParams('Instructor');
  const { instructor: title } = useLanguage();
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  const { load, reload } = useLoad(() => loadInstructor(instructorId(person, survey)));
  const loaded = load.state === 'ready' ? load.value : undefined;
  useHeader({ title });
  useEffect(() => gaSendView('Instructor'), []);
  const write = () =>
    void NavigationService.navigate('InstructorMessage', {
      instructorProp: person,
      unitID,
      survey,
    });
  return (
    <View style={[styles.screen, { backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <UserPhoto path={loaded?.photo} size={photoSize} />
          <Text accessibilityRole="header" style={[styles.name, { color }]}>
            {fullName(person)}
          </Text>
        </View>
        {load.state === 'loading' && <Spinner />}
        {load.state === 'failed' && <Failure small reason={load.reason} retry={reload} />}
        {loaded && <Profile of={loaded} />}
      </ScrollView>
      <WriteBar onPress={write} />
    </View>
  );
}

function Profile({ of }: { of: InstructorProfile }) {
  const texts = useLanguage();
  return (
    <>
      {of.resume !== '' && <Part heading={texts.cv}>{of.resume}</Part>}
      {of.explanations !== '' && <Part heading={texts.description}>{of.explanations}</Part>}
      {of.audiences && <Part heading={texts.audiences}>{of.audiences}</Part>}
      {of.references !== '' && <Part heading={texts.references}>{of.references}</Part>}
      <Items heading={texts.expertiseArea} items={of.professions} />
      {of.specifications !== '' && <Part heading={texts.specifications}>{of.specifications}</Part>}
      {of.jobExperiences && <Part heading={texts.experiences}>{of.jobExperiences}</Part>}
      <Items heading={texts.companies} items={of.companies} />
    </>
  );
}

function Part({ heading, children }: { heading: string; children: ReactNode }) {
  const { primaryTextColor: color } = useThemeColors();
  const isText = typeof children === 'string';
  return (
    <View style={styles.part}>
      <Text accessibilityRole="header" style={[styles.heading, { color }]}>
        {heading}
      </Text>
      {isText ? <Text style={[styles.text, { color }]}>{children}</Text> : children}
    </View>
  );
}

function Items({ heading, items }: { heading: string; items: InstructorProfile['companies'] }) {
  const { primaryTextColor: color, thirdColor: backgroundColor } = useThemeColors();
  if (!items.length) return null;
  return (
    <Part heading={heading}>
      {items.map(({ text }, index) => (
        <View key={index} style={styles.item}>
          <View style={[styles.dot, { backgroundColor }]} />
          <Text style={[styles.text, styles.itemText, { color }]}>{text}</Text>
        </View>
      ))}
    </Part>
  );
}

function WriteBar({ onPress }: { onPress: () => void }) {
  const { sendMessageToInstructor } = useLanguage();
  const { questionSeperator: borderTopColor, thirdColor } = useThemeColors();
  const path = useAppSelector(({ userInfo }) => userInfo.user?.PhotoURL);
  // The user may have changed the picture elsewhere.
  const [time] = useState(() => Date.now());
  return (
    <View style={[styles.bar, { borderTopColor }]}>
      <UserPhoto path={path && `${path}&ts=${time}`} size={actuatedNormalize(34)} />
      <Touchable onPress={onPress} style={[styles.write, getInputStyleProps().style]}>
        <GreyText style={styles.text}>{sendMessageToInstructor}...</GreyText>
      </Touchable>
      <Image
        source={require('@assets/images/commentIcon.png')}
        resizeMode="contain"
        tintColor={thirdColor}
        style={styles.icon}
      />
    </View>
  );
}

const edge = designWidth / 18;
const photoSize = designWidth / 4;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { gap: actuatedNormalize(20), padding: edge },
  head: { alignItems: 'center', gap: actuatedNormalize(12) },
  name: { fontFamily: fontFamily.bold, fontSize: actuatedNormalize(20), textAlign: 'center' },
  part: { gap: actuatedNormalize(7) },
  heading: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(17) },
  text: { fontSize: actuatedNormalize(16) },
  item: { alignItems: 'center', flexDirection: 'row', gap: 10 },
  itemText: { flex: 1 },
  dot: { borderRadius: 3, height: 6, width: 6 },
  bar: {
    alignItems: 'center',
    borderTopWidth: 1,
    flexDirection: 'row',
    gap: 10,
    paddingHorizontal: edge,
    paddingVertical: 10,
  },
  write: {
    backgroundColor: 'rgba(128,128,128,0.12)',
    borderRadius: 10,
    flex: 1,
    justifyContent: 'center',
    minHeight: actuatedNormalize(42),
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  icon: { height: 22, width: 22 },
});
