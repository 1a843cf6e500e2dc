import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FoldArrow } from '../FoldArrow';
import { useBackKey } from '@/platform/back';
import {
  actuatedNormalize,
  Colors,
  fontFamily,
  getInputStyleProps,
  StyleVariables,
  Text,
  Touchable,
  useThemeColors,
} from '..';
import { DropDownList, type Choice } from './DropDownList';
import { placeAfterKey } from './placeAfterKey';

interface Props<V> {
  /** Names the field for screen readers. */
  label: string;
  choices: readonly Choice<V>[];
  value?: V | null;
  /** Stands there until something is chosen. */
  placeholder: string;
  onChoose: (value: V, index: number) => void;
  /** Choosing the same again takes it back; the list stays open for another. */
  canTakeBack?: boolean;
  disabled?: boolean;
  /** Stands on a page of the app, in the colours of its theme, not on a white card. */
  onPage?: boolean;
  /** Of the text, once something is chosen. */
  chosenColor?: string;
}

/** One choice of many, from a list that opens below the field. */
export function DropDown<V>(props: Props<V>) {
  const { label, choices, value, placeholder, onChoose } = props;
  const { canTakeBack = false, disabled = false, onPage = false, chosenColor } = props;
  const { primaryTextColor } = useThemeColors();
  const color = onPage ? primaryTextColor : Colors.loginTextColor;
  const list = useId();
  const chosen = choices.findIndex((choice) => choice.value === value);
  /** The place that the keys have reached; none while the list is closed. */
  const [reached, setReached] = useState<number>();
  const isOpen = reached !== undefined && !disabled;
  const close = () => setReached(undefined);
  const open = () => setReached(Math.max(chosen, 0));
  const choose = (index: number) => {
    if (!canTakeBack || index !== chosen) close();
    const choice = choices[index];
    if (choice) onChoose(choice.value, index);
  };
  useBackKey(() => {
    close();
    return true;
  }, isOpen);

  function press(event: KeyboardEvent): void {
    const { key } = event;
    if (disabled) return;
    if (key === 'Tab') return close();
    if (key === 'Enter' || key === ' ') {
      if (isOpen) choose(reached);
      else open();
    } else {
      const place = placeAfterKey(key, reached ?? Math.max(chosen, 0), choices.length);
      if (place === undefined) return;
      setReached(isOpen ? place : Math.max(chosen, 0));
    }
    // Neither the page nor the button under the finger takes it too.
    event.preventDefault();
    event.stopPropagation();
  }

  const text = choices[chosen]?.label ?? placeholder;
  // Only browsers know these.
  const forKeys = { onKeyDownCapture: press };
  const forReaders = {
    'aria-haspopup': 'listbox',
    'aria-controls': isOpen ? list : undefined,
    'aria-activedescendant': isOpen ? `${list}${reached}` : undefined,
  };
  return (
    <View
      style={[styles.box, onPage && getInputStyleProps().style, disabled && styles.disabled]}
      {...forKeys}
    >
      <Touchable
        role="combobox"
        aria-label={label}
        aria-expanded={isOpen}
        accessibilityValue={{ text }}
        disabled={disabled}
        onPress={isOpen ? close : open}
        style={styles.face}
        {...forReaders}
      >
        <Text
          numberOfLines={1}
          style={[styles.text, { color: (chosen >= 0 && chosenColor) || color }]}
        >
          {text}
        </Text>
        <FoldArrow isUnfolded={isOpen} size={arrow} color={color} />
      </Touchable>
      {isOpen && (
        <DropDownList
          id={list}
          label={label}
          choices={choices}
          chosen={chosen}
          reached={reached}
          color={color}
          onChoose={choose}
        />
      )}
    </View>
  );
}

const arrow = actuatedNormalize(14);

const styles = StyleSheet.create({
  box: {
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: Colors.inputBorderColor,
    backgroundColor: 'white',
    overflow: 'hidden',
  },
  disabled: { opacity: 0.4 },
  face: {
    minHeight: actuatedNormalize(45),
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
  },
  text: { flex: 1, fontFamily: fontFamily.regular, fontSize: StyleVariables.cardSmallText },
});
