import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import {
  Keyboard,
  Platform,
  TextInput,
  type LayoutChangeEvent,
  type ScrollView,
  type View,
} from 'react-native';

/** Phones and browsers have it; only the types don't. */
type Scroller = ScrollView & { getInnerViewRef(): View | null };

const gap = 8;

/** A browser scrolls to its field by itself. */
const focusedField = () => (Platform.OS === 'web' ? null : TextInput.State.currentlyFocusedInput());

/**
 * For a scroll view that gets lower when the keyboard comes: the field that is written in stays in
 * sight, and with it the form's button as far as there is room for both.
 */
export function useFieldInSight(button?: RefObject<View | null>) {
  const ref = useRef<Scroller>(null);
  const height = useRef(0);

  function reveal(): void {
    const content = ref.current?.getInnerViewRef();
    const field = focusedField();
    const lowest = button?.current ?? field;
    if (!content || !lowest) return;
    const scroll = (furthest: number) =>
      lowest.measureLayout(content, (_x, top, _width, ownHeight) => {
        const y = Math.min(top + ownHeight + gap - height.current, furthest);
        ref.current?.scrollTo({ y: Math.max(0, y), animated: false });
      });
    // A field outside of this view isn't measured.
    if (field) field.measureLayout(content, (_x, top) => scroll(top));
    else scroll(Infinity);
  }

  // An iPhone tells the new height before the view has it, and scrolls no further than the old allows.
  const revealAgain = useEffectEvent(reveal);
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    const subscription = Keyboard.addListener('keyboardDidShow', () => revealAgain());
    return () => subscription.remove();
  }, []);

  return {
    ref,
    onLayout({ nativeEvent: { layout } }: LayoutChangeEvent): void {
      const shrinks = layout.height < height.current;
      height.current = layout.height;
      if (shrinks) reveal();
    },
    /** An error that appears above the fields pushes the button down. */
    onContentSizeChange: button && (() => void (focusedField() && reveal())),
  };
}
