import { useEffect, useRef, useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { actuatedNormalize, Colors, fontFamily, StyleVariables, Text, Touchable } from '..';

export interface Choice<V> {
  value: V;
  label: string;
}

interface Props {
  id: string;
  label: string;
  choices: readonly Choice<unknown>[];
  chosen: number;
  /** Stays in sight. */
  reached: number;
  color: string;
  onChoose: (index: number) => void;
}

const row = actuatedNormalize(46);
/** The cut choice at the end tells that there are more. */
const height = 5.5 * row;
const inSight = Math.ceil(height / row);

/** Phones have no such role. */
const listRole: object = { role: 'listbox' };

/** Draws only the choices in sight: there can be thousands, and it stands in a page that scrolls. */
export function DropDownList({ id, label, choices, chosen, reached, color, onChoose }: Props) {
  const scroll = useRef<ScrollView>(null);
  const [top, setTop] = useState(() => Math.max(reached - 1, 0) * row);
  const latestTop = useRef(top);
  useEffect(() => {
    const { current } = latestTop;
    const least = (reached + 1) * row - height;
    const next = Math.min(Math.max(current, least), reached * row);
    scroll.current?.scrollTo({ y: next, animated: false });
  }, [reached]);

  const first = Math.max(Math.floor(top / row) - inSight, 0);
  const places = Array.from({ length: 3 * inSight + 1 }, (_, place) => first + place);
  if (reached < first || reached > first + 3 * inSight) places.push(reached);
  return (
    <ScrollView
      ref={scroll}
      nestedScrollEnabled
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => {
        latestTop.current = nativeEvent.contentOffset.y;
        setTop(latestTop.current);
      }}
      style={styles.list}
    >
      <View id={id} aria-label={label} style={{ height: choices.length * row }} {...listRole}>
        {places.map((place) => {
          const choice = choices[place];
          return (
            choice && (
              <Option
                key={place}
                id={`${id}${place}`}
                choice={choice}
                place={place}
                color={color}
                count={choices.length}
                isChosen={place === chosen}
                isReached={place === reached}
                onPress={() => onChoose(place)}
              />
            )
          );
        })}
      </View>
    </ScrollView>
  );
}

interface OptionProps {
  id: string;
  choice: Choice<unknown>;
  place: number;
  count: number;
  color: string;
  isChosen: boolean;
  isReached: boolean;
  onPress: () => void;
}

function Option(props: OptionProps) {
  const { id, choice, place, count, color, isChosen, isReached, onPress } = props;
  // Only browsers know these.
  const forReaders = { 'aria-posinset': place + 1, 'aria-setsize': count };
  return (
    <Touchable
      id={id}
      role="option"
      aria-selected={isChosen}
      focusable={false}
      onPress={onPress}
      style={[styles.option, { top: place * row }, isReached && styles.reached]}
      {...forReaders}
    >
      <Text numberOfLines={2} style={[styles.text, { color }, isChosen && styles.bold]}>
        {choice.label}
      </Text>
      {isChosen && (
        <Image
          source={require('@assets/images/checkIcon.png')}
          resizeMode="contain"
          tintColor={color}
          style={styles.check}
        />
      )}
    </Touchable>
  );
}

const check = actuatedNormalize(14);

const styles = StyleSheet.create({
  list: { maxHeight: height, borderTopWidth: 1, borderColor: Colors.sepGrey },
  option: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: row,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 14,
  },
  reached: { backgroundColor: 'rgba(128,128,128,0.2)' },
  text: { flex: 1, fontFamily: fontFamily.regular, fontSize: StyleVariables.cardSmallText },
  bold: { fontFamily: fontFamily.semiBold },
  check: { width: check, height: check },
});
