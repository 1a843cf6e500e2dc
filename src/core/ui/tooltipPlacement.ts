import type { ViewStyle } from 'react-native';
import { tooltipPlacementTypes as at } from '../enumerations';

export type Placement = (typeof at)[keyof typeof at];

/** A tap this near to the window's upper or lower edge leaves no room for a bubble there. */
const roomAboveOrBelow = 180;

const isTop = (placement: Placement) => placement === at.leftTop || placement === at.rightTop;
const isLeft = (placement: Placement) => placement === at.leftTop || placement === at.leftBottom;

const placementOf = (top: boolean, left: boolean): Placement =>
  top ? (left ? at.leftTop : at.rightTop) : left ? at.leftBottom : at.rightBottom;

interface Tap {
  x: number;
  y: number;
}
interface Space {
  window: { width: number; height: number };
  bubbleWidth: number;
  rightToLeft: boolean;
}

/** Turns a bubble that would leave the window to the other side. Left is where lines begin. */
export function fitPlacement(placement: Placement, tap: Tap, space: Space): Placement {
  const { window, bubbleWidth, rightToLeft } = space;
  const x = rightToLeft ? window.width - tap.x : tap.x;
  let top = isTop(placement);
  let left = isLeft(placement);
  if (tap.y < roomAboveOrBelow) top = false;
  if (tap.y > window.height - roomAboveOrBelow) top = true;
  if (x + bubbleWidth > window.width) left = true;
  if (x - bubbleWidth < 0) left = false;
  return placementOf(top, left);
}

/** Where the bubble stands against the element that opens it. */
export function bubblePosition(
  placement: Placement,
  element: { width: number; height: number },
): ViewStyle {
  const inset = element.width / 4;
  const away = element.height + 4;
  return {
    ...(isTop(placement) ? { bottom: away } : { top: away }),
    ...(isLeft(placement) ? { end: inset } : { start: placement === at.rightTop ? 0 : inset }),
  };
}
