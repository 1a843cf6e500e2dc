/*
 * Draws a camera in black outline on a 24 by 24 grid, scaled to the given size.
 */
import { Circle, Path, Svg } from '@/platform/svg';

export const CameraIcon = ({ size }: { size: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" stroke="black" strokeWidth={2}>
    <Path d="M4 7h4l2-3h4l2 3h4a1 1 0 0 1 1 1v11a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V8a1 1 0 0 1 1-1Z" />
    <Circle cx={12} cy={13} r={3.5} />
  </Svg>
);
