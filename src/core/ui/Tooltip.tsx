import { useEffect, useId, useRef, useState, type ReactNode } from 'react';
import { Dimensions, StyleSheet, View, type GestureResponderEvent } from 'react-native';
import { useBackKey } from '@/platform/back';
import { tooltipPlacementTypes } from '../enumerations';
import { store, useAppSelector } from '../store';
import { createTooltipObject, setOpen } from '../store/tooltip';
import { isRTL } from './sizes';
import { useIsDark } from '../theme';
import { bubblePosition, fitPlacement, type Placement } from './tooltipPlacement';
import { Touchable } from './Touchable';
import { touched } from './touched';

interface Props {
  /** What opens the tooltip when tapped. */
  children: ReactNode;
  content: ReactNode;
  placement?: Placement;
  width?: number;
  toggleOnPress?: boolean;
  accessibilityLabel?: string;
}

/**
 * The bubble lies over its neighbours. Where it may reach over what its parent draws later, give
 * that parent a zIndex.
 */
export function Tooltip(props: Props) {
  const { children, content, width = 200, toggleOnPress = true } = props;
  const key = useId();
  const isOpen = useAppSelector((state) => state.tooltip.tooltips[key] ?? false);
  const [placement, setPlacement] = useState(props.placement ?? tooltipPlacementTypes.leftTop);
  const [element, setElement] = useState({ width: 0, height: 0 });
  const backgroundColor = useBubbleColor();
  const openWhenTouched = useRef<boolean>(undefined);

  useEffect(() => void store.dispatch(createTooltipObject({ key })), [key]);

  useBackKey(() => {
    store.dispatch(setOpen({ key, isOpen: false }));
    return true;
  }, isOpen);

  const press = ({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) => {
    const window = Dimensions.get('window');
    setPlacement(
      fitPlacement(placement, { x, y }, { window, bubbleWidth: width, rightToLeft: isRTL }),
    );
    const wasOpen = openWhenTouched.current ?? isOpen;
    openWhenTouched.current = undefined;
    if (toggleOnPress) store.dispatch(setOpen({ key, isOpen: !wasOpen }));
  };

  return (
    <View
      // The touch closes the open tooltip, and the press that follows must not open it again.
      {...{ [touched]: () => void (openWhenTouched.current = isOpen) }}
      onLayout={({ nativeEvent }) => setElement(nativeEvent.layout)}
      style={isOpen && styles.above}
    >
      <Touchable
        accessibilityLabel={props.accessibilityLabel}
        aria-expanded={isOpen}
        onPress={press}
      >
        {children}
      </Touchable>
      {isOpen && (
        <View
          style={[styles.bubble, { backgroundColor, width }, bubblePosition(placement, element)]}
        >
          {content}
        </View>
      )}
    </View>
  );
}

/** A tooltip made in a dialog is light in both themes. */
function useBubbleColor(): string {
  const isDark = useIsDark();
  const [inDialog] = useState(() => Boolean(store.getState().modal.show));
  return isDark && !inDialog ? 'rgba(0,0,0,.95)' : 'rgba(255,255,255,.95)';
}

const styles = StyleSheet.create({
  above: { zIndex: 1 },
  bubble: {
    borderRadius: 5,
    boxShadow: '0 1px 6px rgba(0,0,0,.25)',
    padding: 10,
    position: 'absolute',
  },
});
