/*
 * Draws the settings page of a social group and passes each edit to useGroupForm, which owns the
 * values; the page keeps no state of its own. Fields, rows and the switch read from form and
 * answer with change, so what is on screen alters once the hook has a new form. The picture
 * buttons go through selectImage, which uploads before an id reaches the form. The choice sections
 * come as data from choices.ts, so another choice there needs no markup here. Saving starts from
 * the header button.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useLanguage } from '@/core/language';
import { useParams } from '@/core/navigation/useParams';
import {
  actuatedNormalize,
  fontFamily,
  GreyText,
  Text,
  Touchable,
  useThemeColors,
} from '@/core/ui';
import { Field } from '@/core/ui/form/Field';
import { MultilineField } from '@/core/ui/form/MultilineField';
import { HeaderTextButton, useHeader } from '@/core/ui/headers';
import { Switch } from '@/core/ui/Switch';
import { ChoiceRow } from './ChoiceRow';
import { isChosen, sections } from './choices';
import { useGroupForm } from './useGroupForm';

/** Creates a group, or changes its settings. */
export default function CreateSocialgroup() {
  // isNew does no more here than pick the button's text. Whether a save creates or updates depends
  // on socialgroupDetail in the same params, so a caller has to make the two agree.
  const params = useParams('CreateSocialgroup');
  const { form, change, selectImage, saveOrUpdateGroup } = useGroupForm(params);
  const texts = useLanguage();
  const { backgroundColor, primaryTextColor: color } = useThemeColors();
  // saveOrUpdateGroup reads the form of the render that made it, so the header is given the new
  // function on each render; an old one would save old values.
  useHeader({
    title: texts.groupSettings,
    backText: texts.cancel,
    right: (
      <HeaderTextButton
        text={params.isNew ? texts.save : texts.update}
        onPress={() => void saveOrUpdateGroup()}
      />
    ),
  });
  // The value handled lets a tap on a row or button count while the keyboard is up, instead of
  // just closing it. Rows with needsActingMembers are disabled while membersMayAct is false:
  // choosing that here has already set both sharing settings to managers only, and they stay so
  // until members may act again.
  return (
    <ScrollView
      style={{ backgroundColor }}
      contentContainerStyle={styles.page}
      keyboardShouldPersistTaps="handled"
    >
      <Section title={texts.groupName}>
        <Field
          onPage
          autoCapitalize="sentences"
          placeholder={texts.enterGroupName}
          value={form.groupNameText}
          onChangeText={(groupNameText) => change({ groupNameText })}
        />
      </Section>
      <Section title={texts.description}>
        <MultilineField
          onPage
          placeholder={texts.enterGroupDesc}
          value={form.descriptionText}
          onChangeText={(descriptionText) => change({ descriptionText })}
        />
      </Section>
      <Section title={texts.groupPicture}>
        <GreyText style={styles.hint}>{texts.bestImageUpload}</GreyText>
        <PictureButton
          label={form.coverImageId ? texts.updateCoverPicture : texts.addCoverPicture}
          onPress={() => void selectImage('coverImageId')}
        />
        <PictureButton
          label={form.profileImageId ? texts.updateProfilePicture : texts.addProfilePicture}
          onPress={() => void selectImage('profileImageId')}
        />
      </Section>
      {sections.map(({ title, choices, needsActingMembers }) => (
        <Section key={title} title={texts[title]} isGroup>
          {choices.map((choice) => (
            <ChoiceRow
              key={choice.name}
              name={texts[choice.name] ?? ''}
              detail={choice.detail && texts[choice.detail]}
              isChosen={isChosen(form, choice)}
              disabled={needsActingMembers && !form.membersMayAct}
              onPress={() => change(choice.sets)}
            />
          ))}
        </Section>
      ))}
      <Section title={texts.mailSendingStatus}>
        <View style={styles.mails}>
          <Text style={[styles.text, { color }]}>{texts.mailShouldSend}</Text>
          <Switch
            accessibilityLabel={texts.mailShouldSend}
            value={form.mailShouldSend}
            onValueChange={(mailShouldSend) => change({ mailShouldSend })}
          />
        </View>
      </Section>
    </ScrollView>
  );
}

interface SectionProps {
  title?: string;
  /** One of its rows is chosen. */
  isGroup?: boolean;
  children: ReactNode;
}

/**
 * With isGroup the block is a radiogroup labelled by its title, so that a screen reader presents
 * the rows as alternatives. Without it, role and label stay undefined and the header text stands
 * alone.
 */
function Section({ title, isGroup, children }: SectionProps) {
  const { primaryTextColor: color, questionSeperator: borderColor } = useThemeColors();
  return (
    <View
      role={isGroup ? 'radiogroup' : undefined}
      aria-label={isGroup ? title : undefined}
      style={[styles.section, { borderColor }]}
    >
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {title}
      </Text>
      {children}
    </View>
  );
}

/**
 * The label is the one sign of whether a picture is set, chosen by the caller from the id; the
 * picture itself isn't shown.
 */
function PictureButton({ label, onPress }: { label: string; onPress: () => void }) {
  const { primaryTextColor: color } = useThemeColors();
  return (
    <Touchable onPress={onPress} style={[styles.picture, { borderColor: color }]}>
      <Image
        source={require('@assets/images/uploadIcon.png')}
        resizeMode="contain"
        tintColor={color}
        style={styles.icon}
      />
      <Text style={[styles.text, { color }]}>{label}</Text>
    </Touchable>
  );
}

/**
 * In text, flex: 1 takes the room left beside the upload icon or the switch, so long translations
 * wrap; minHeight instead of a fixed height lets the picture button grow with them.
 */
const styles = StyleSheet.create({
  page: { paddingBottom: 40, paddingHorizontal: '5%' },
  section: {
    borderBottomWidth: 1,
    gap: 10,
    paddingVertical: actuatedNormalize(18),
  },
  title: { fontFamily: fontFamily.semiBold, fontSize: actuatedNormalize(18) },
  hint: { fontSize: actuatedNormalize(14) },
  picture: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 10,
    minHeight: 46,
    paddingHorizontal: 14,
    paddingVertical: 8,
  },
  icon: { height: 20, width: 20 },
  text: { flex: 1, fontSize: actuatedNormalize(16) },
  mails: { alignItems: 'center', flexDirection: 'row', gap: 12 },
});
