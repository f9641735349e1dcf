import { useRef } from 'react';
import type { GestureResponderEvent, ViewProps } from 'react-native';

/** How far a finger goes before it is a drag. */
const DRAG = 10;

/** Tells a browser that it may scroll the list, and that sideways drags are ours. */
export const swipeable: object = { touchAction: 'pan-y', userSelect: 'none' };

interface Swipe {
  /** Both are told how far to the right the finger has gone. */
  onMove: (way: number) => void;
  onEnd: (way: number) => void;
}

/** Takes sideways drags away from the list and the buttons in the view that is given `handlers`. */
export function useSwipe({ onMove, onEnd }: Swipe) {
  const touch = useRef({ x: 0, y: 0, isDrag: false });
  const wayOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - touch.current.x;

  function letGo(way: number) {
    onEnd(way);
    setTimeout(() => (touch.current.isDrag = false));
  }

  const handlers: ViewProps = {
    onStartShouldSetResponderCapture({ nativeEvent: { pageX, pageY } }) {
      touch.current = { x: pageX, y: pageY, isDrag: false };
      return false;
    },
    onMoveShouldSetResponderCapture(event) {
      const [across, down] = [Math.abs(wayOf(event)), Math.abs(event.nativeEvent.pageY - touch.current.y)];
      return across > DRAG && across > 2 * down;
    },
    onResponderGrant() {
      touch.current.isDrag = true;
      // Keeps Android's list from taking the finger back.
      return true;
    },
    onResponderTerminationRequest: () => false,
    onResponderMove: (event) => onMove(wayOf(event)),
    onResponderRelease: (event) => letGo(wayOf(event)),
    onResponderTerminate: () => letGo(0),
  };
  /** A browser sends a click after the mouse's drag, and that is no press. */
  const isDragging = () => touch.current.isDrag;
  return { handlers, isDragging };
}
