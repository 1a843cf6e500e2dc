import { useImperativeHandle, useRef, type ReactNode, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import PdfView, { type PdfRef } from 'react-native-pdf';
import { storedFile } from './downloads';

export interface PdfHandle {
  /** Counted from 1, as all pages here. */
  setPage(page: number): void;
}

export interface PdfProps {
  ref?: Ref<PdfHandle>;
  /** On a server. */
  address: string;
  /** The path of a stored file, which is read in place of the address. */
  file?: string;
  /** Nothing is shown before it is known. */
  startPage?: number;
  /** Pages follow each other to the left. */
  rtl: boolean;
  onLoad: (pages: number) => void;
  /** Another page is in front; it may still be blank. */
  onPage: (page: number) => void;
  /** The page in front can be read. */
  onDraw: (page: number) => void;
  onError: (reason: unknown) => void;
  /** Stands in place of a page that is damaged; phones leave it blank. */
  damagedPage: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Makes sure that documents can be opened without a network. Phones have all that it takes. */
export const fetchReader = async (): Promise<void> => {};

/** A document, one page at a time. Imported when the first one is opened. */
export default function Pdf(props: PdfProps) {
  const { ref, address, file, startPage, rtl, onLoad, onPage, onDraw, onError, style } = props;
  const view = useRef<PdfRef>(null);
  useImperativeHandle(ref, () => ({ setPage: (page) => view.current?.setPage(page) }));
  if (startPage === undefined) return null;
  return (
    <PdfView
      ref={view}
      source={{ uri: file === undefined ? address : storedFile(file).uri }}
      page={startPage}
      horizontal
      enablePaging
      enableRTL={rtl}
      trustAllCerts={false}
      onLoadComplete={(pages) => onLoad(pages)}
      onPageChanged={(page) => {
        onPage(page);
        onDraw(page);
      }}
      onError={onError}
      style={style}
    />
  );
}
