import { createContext, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { View, type FlatList, type ViewProps } from 'react-native';

/** What the user has just added to the list around it, and what brings that into view. */
export const Added = createContext<{ id?: unknown; bring: (view: View) => void }>({
  bring: () => undefined,
});

/** Holds an entry of a list, or a part of one, that users add. */
export function AddedView({ id, ...view }: Omit<ViewProps, 'id'> & { id: number }) {
  const added = useContext(Added);
  const ref = useRef<View>(null);
  useEffect(() => {
    if (added.id === id && ref.current) added.bring(ref.current);
  }, [added, id]);
  return <View ref={ref} {...view} />;
}

/** Whether a part of a list is unfolded: it unfolds for what the user has just added inside. */
export function useUnfolded(atFirst: boolean, inside: readonly number[] = []) {
  const { id } = useContext(Added);
  const [{ isOpen, openedFor }, setState] = useState<{ isOpen: boolean; openedFor?: unknown }>({
    isOpen: atFirst,
  });
  if (id !== openedFor && inside.some((one) => one === id))
    setState({ isOpen: true, openedFor: id });
  const setOpen = (next: boolean) => setState({ isOpen: next, openedFor: id });
  return [isOpen, setOpen] as const;
}

const measure = (view: View) =>
  new Promise<{ top: number; height: number }>((resolve) =>
    view.measureInWindow((_left, top, _width, height) => resolve({ top, height })),
  );

/** The types of a scroll view leave out the second. */
type Frame = View & { getInnerViewRef(): View | null };

async function bringIntoView(list: FlatList, view: View): Promise<void> {
  const frame = list.getNativeScrollRef() as unknown as Frame | null;
  const content = frame?.getInnerViewRef();
  if (!frame || !content) return;
  const [room, whole, it] = await Promise.all([measure(frame), measure(content), measure(view)]);
  if (it.top >= room.top && it.top + it.height <= room.top + room.height) return;
  // The comment that a new answer belongs to stays in sight above it.
  const offset = Math.max(it.top - whole.top - room.height / 4, 0);
  list.scrollToOffset({ offset, animated: false });
}

/** For a list: brings what the user has just added into view, once. */
export function useAddedPlace<T>(id: unknown) {
  const list = useRef<FlatList<T>>(null);
  const brought = useRef<unknown>(undefined);
  const place = useMemo(
    () => ({
      id,
      bring(view: View) {
        if (brought.current === id || !list.current) return;
        brought.current = id;
        void bringIntoView(list.current, view);
      },
    }),
    [id],
  );
  useEffect(() => {
    // Only what stands far above isn't drawn.
    if (id !== undefined && brought.current !== id)
      list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [id]);
  return { list, place };
}
