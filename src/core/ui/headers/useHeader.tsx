import { useNavigation } from '@react-navigation/native';
import { isValidElement, useLayoutEffect, useRef, type ReactNode } from 'react';
import { language, turkishToUpper } from '../../language';
import { NavigationService } from '../../navigation/NavigationService';
import { useScreenBackKey } from '../../navigation/useScreenBackKey';
import { useWindow } from '../sizes';
import { HeaderBackButton } from './HeaderBackButton';
import { HeaderShareButton } from './HeaderShareButton';
import { HeaderTextButton } from './HeaderTextButton';
import { HeaderTitle } from './HeaderTitle';
import { roomBetween } from './titleRoom';

interface Header {
  title?: string;
  titleSize?: number;
  /** The leaderboards' title is bold. */
  leaders?: boolean;
  /** What going back does instead, by the arrow and by the back key; false: nobody leaves. */
  back?: (() => void) | false;
  /** Goes back in these words, where there is something to give up; otherwise an arrow does. */
  backText?: string;
  /** Drawn anew with each change of the screen; keep it small. */
  right?: ReactNode;
}

/** What stands at the end in words, not as a picture. */
function wordsOf(right: ReactNode): string | undefined {
  if (!isValidElement<{ text: string }>(right)) return undefined;
  if (right.type === HeaderShareButton) return turkishToUpper(language.share);
  return right.type === HeaderTextButton ? right.props.text : undefined;
}

/** The header of an ordinary screen: a way back, its title, and what stands at the end. */
export function useHeader({ title = '', titleSize, leaders, back, backText, right }: Header): void {
  const navigation = useNavigation();
  const leave = useRef(back);
  useLayoutEffect(() => {
    leave.current = back;
  });
  const hasOwnWay = back !== undefined;
  const holds = back === false;
  const room = roomBetween(useWindow().width, [backText, wordsOf(right)]);

  useLayoutEffect(() => {
    const goBack = hasOwnWay ? () => void (leave.current && leave.current()) : undefined;
    navigation.setOptions({
      headerLeft: () =>
        !holds &&
        (backText ? (
          <HeaderTextButton atStart text={backText} onPress={goBack ?? NavigationService.goBack} />
        ) : (
          <HeaderBackButton backFunction={goBack} />
        )),
      headerTitle: () =>
        Boolean(title) && (
          <HeaderTitle
            title={title}
            headerTitleFontSize={titleSize}
            leaders={leaders}
            room={room}
          />
        ),
      // A swipe can't be asked.
      gestureEnabled: !hasOwnWay,
    });
  }, [navigation, title, titleSize, leaders, backText, hasOwnWay, holds, room]);
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => right });
  }, [navigation, right]);

  useScreenBackKey(() => {
    if (leave.current) leave.current();
    return true;
  }, hasOwnWay);
}
