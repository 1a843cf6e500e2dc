import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type LayoutRectangle } from 'react-native';
import type { PdfProps } from './pdf';
import { openPdfAddress, openStoredPdf } from './pdfContent';
import { withGroupedPages } from './pdfPageTree';
import { fetchReader } from './pdfParts';
import { readPdf, type PdfReader } from './pdfReader';
import type { PagesHandle } from './zoom';

export { fetchReader };

interface Opened {
  reader: PdfReader;
  /** Comes by its own door: what two doors hold would be fetched when the app starts. */
  ZoomPages: typeof import('./zoom').ZoomPages;
}

function useDocument({ address, file, onLoad, onError }: PdfProps): Opened | undefined {
  const [opened, setOpened] = useState<Opened>();
  const load = useEffectEvent((document: Opened) => {
    setOpened(document);
    onLoad(document.reader.pages);
  });
  const fail = useEffectEvent((reason: unknown) => onError(reason));
  useEffect(() => {
    const closing = new AbortController();
    const { signal } = closing;
    const content = file === undefined ? openPdfAddress(address, signal) : openStoredPdf(file);
    // A later version of the app has parts of its own.
    if (file !== undefined) void fetchReader().catch(() => undefined);
    Promise.all([readPdf(content.then(withGroupedPages), signal), import('./zoom')]).then(
      ([reader, { ZoomPages }]) => signal.aborted || load({ reader, ZoomPages }),
      (reason: unknown) => signal.aborted || fail(reason),
    );
    return () => closing.abort();
  }, [address, file]);
  return opened;
}

/** A document, one page at a time; only the pages beside it are held. */
export default function Pdf(props: PdfProps) {
  const { ref, startPage, rtl, style } = props;
  const opened = useDocument(props);
  const [space, setSpace] = useState<LayoutRectangle>();
  const gallery = useRef<PagesHandle>(null);
  useImperativeHandle(ref, () => ({ setPage: (page) => gallery.current?.setIndex(page - 1) }));
  const pages = useMemo(
    () => Array.from({ length: opened?.reader.pages ?? 0 }, (_, index) => index + 1),
    [opened],
  );
  const [shown, setShown] = useState<number>();
  const [drawn, setDrawn] = useState<number>();

  // The gallery keeps the first function that it is given.
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });
  const [turnTo] = useState(() => (index: number) => {
    setShown(index + 1);
    latest.current.onPage(index + 1);
  });

  return (
    <View style={style} onLayout={({ nativeEvent }) => setSpace(nativeEvent.layout)}>
      {opened && space && startPage !== undefined ? (
        <opened.ZoomPages
          ref={gallery}
          data={pages}
          initialIndex={Math.min(startPage, opened.reader.pages) - 1}
          rtl={rtl}
          onIndexChange={turnTo}
          renderItem={(page) => (
            <Page
              page={page}
              reader={opened.reader}
              space={space}
              isShown={page === shown}
              // The one in front comes first.
              mayDraw={page === shown || drawn === shown}
              onDraw={() => {
                setDrawn(page);
                props.onDraw(page);
              }}
              damagedPage={props.damagedPage}
            />
          )}
        />
      ) : (
        <ActivityIndicator style={styles.fill} />
      )}
    </View>
  );
}

interface PageProps extends Pick<PdfProps, 'damagedPage'> {
  page: number;
  reader: PdfReader;
  space: LayoutRectangle;
  isShown: boolean;
  mayDraw: boolean;
  /** It is in front and can be read. */
  onDraw: () => void;
}

function Page({ page, reader, space, isShown, mayDraw, onDraw, damagedPage }: PageProps) {
  const canvas = useRef<HTMLCanvasElement>(null);
  const [text, setText] = useState<string>();
  /** The others can still be read, and nobody is held up by this one. */
  const [isDamaged, setDamaged] = useState(false);
  const [begins, setBegins] = useState(mayDraw);
  if (mayDraw && !begins) setBegins(true);
  const { width, height } = space;

  useEffect(() => {
    const element = canvas.current;
    if (!begins || !element) return;
    const leaving = new AbortController();
    const { signal } = leaving;
    reader.draw(page, element, { width, height }, signal).then(
      (read) => signal.aborted || setText(read),
      () => signal.aborted || setDamaged(true),
    );
    return () => {
      leaving.abort();
      // Its picture goes at once, not when the browser cleans up.
      element.width = 0;
    };
  }, [begins, reader, page, width, height]);

  const tell = useEffectEvent(() => onDraw());
  const isDrawn = text !== undefined || isDamaged;
  useEffect(() => {
    if (isShown && isDrawn) tell();
  }, [isShown, isDrawn]);

  if (isDamaged) return <View style={[styles.damaged, { width, height }]}>{damagedPage}</View>;
  return (
    <View>
      {/* The texts of a document are placed from the left, whatever the app's direction. */}
      <canvas ref={canvas} dir="ltr" role="img" aria-label={text} aria-hidden={!isShown} />
      {!isDrawn && <ActivityIndicator style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  damaged: { justifyContent: 'center', padding: 24 },
  fill: { flex: 1 },
});
