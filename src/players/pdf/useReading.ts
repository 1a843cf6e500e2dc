/*
 * Keeps the state of an open document and works out from it which pages are read and which may be
 * opened. Settings and progress load side by side. The screen then reports the number of pages,
 * the active page and the page drawn, and a timer marks the active page as read once it has been
 * visible long enough. Pages from earlier visits and from this one are kept apart and joined on
 * each render.
 */
import { useEffect, useState } from 'react';
import type { UnitRecord } from '@/net/records';
import { canOpen, getNewStatesNavigationButtonVisiblity, pageItems } from './pageItems';
import { readOwnProgress, readProgress } from './pdfProgress';
import { loadSettings, serverTimeout, timeOfPage, type LoadedSettings } from './readingSettings';

const nothing: number[] = [];

/** Which page is open, which have been read, and which may be opened next. */
export function useReading(unit: UnitRecord, isOnDevice: boolean) {
  const [loaded, setLoaded] = useState<LoadedSettings>();
  const [startPage, setStartPage] = useState<number>();
  const [stored, setStored] = useState(nothing);
  const [read, setRead] = useState(nothing);
  const [totalPageNumber, setTotal] = useState(0);
  const [activePage, setActivePage] = useState(0);
  /** The page that can be seen, not only waited for. */
  const [drawnPage, setDrawnPage] = useState(0);
  const [isPaused, setPaused] = useState(false);

  useEffect(() => {
    let isOver = false;
    void loadSettings(unit).then((settings) => isOver || setLoaded(settings));
    const take = (progress: ReturnType<typeof readOwnProgress>) => {
      if (isOver) return;
      setStored(progress.readedArray);
      // The first place found stays, so a late answer adds read pages without moving the reader.
      setStartPage((before) => before ?? progress.startPage);
    };
    let hasAnswer = false;
    void readProgress(unit).then((progress) => {
      hasAnswer = true;
      take(progress);
    });
    const timer = setTimeout(() => {
      // A document on the device needn't wait longer for the server; the answer may still replace
      // these pages later.
      if (isOnDevice && !hasAnswer) take(readOwnProgress(unit));
    }, serverTimeout);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [unit, isOnDevice]);

  const settings = loaded?.settings ?? null;
  // Empty until the number of pages is known; later it drops pages beyond the end of the document.
  const readedArray = [...new Set([...stored, ...read])].filter((page) => page < totalPageNumber);
  const reading = { activePage, totalPageNumber, readedArray, settings };
  const list = pageItems(reading);
  const isRead = readedArray.includes(activePage - 1);

  const isCounting =
    loaded !== undefined && !isPaused && !isRead && activePage > 0 && drawnPage === activePage;
  // Pausing makes the time undefined and clears the timer, so the page must afterwards stay for
  // its full time again.
  const time = isCounting ? timeOfPage(activePage, settings) : undefined;
  useEffect(() => {
    if (time === undefined) return;
    const timer = setTimeout(() => setRead((before) => [...before, activePage - 1]), time);
    return () => clearTimeout(timer);
  }, [activePage, time]);

  return {
    ...reading,
    ...getNewStatesNavigationButtonVisiblity(reading, list),
    /** In this visit, oldest first. */
    readHere: read,
    list,
    startPage,
    pdfSource: loaded?.pdfSource,
    trasholdItemsLoadComplete: loaded !== undefined,
    isNavigatable: isRead || Boolean(settings?.navigationEnabled),
    canOpen: (page: number) => canOpen(page, totalPageNumber, list),
    setTotal,
    setActivePage,
    setDrawnPage,
    setPaused,
  };
}
