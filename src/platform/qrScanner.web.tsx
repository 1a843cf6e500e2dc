import { useEffect, useEffectEvent, useRef } from 'react';
import type { QrScannerProps } from './qrScanner';

export type { QrScannerProps } from './qrScanner';

/** Milliseconds between two looks. */
const pause = 200;

async function loadDetector() {
  const { BarcodeDetector, prepareZXingModule } = await import('barcode-detector/ponyfill');
  // It would be fetched from a stranger's server otherwise.
  const address: string = require('zxing-wasm/reader/zxing_reader.wasm');
  prepareZXingModule({ overrides: { locateFile: () => address } });
  return new BarcodeDetector({ formats: ['qr_code'] });
}

/** Films until `signal` says stop, also while the browser still asks or the camera starts. */
async function film(video: HTMLVideoElement, signal: AbortSignal, tell: (text: string) => void) {
  const camera = await navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1280 } },
  });
  const stop = () => camera.getTracks().forEach((track) => track.stop());
  if (signal.aborted) return stop();
  signal.addEventListener('abort', stop);
  video.srcObject = camera;
  const detector = await loadDetector();
  while (!signal.aborted) {
    const codes = video.readyState === video.HAVE_ENOUGH_DATA ? await detector.detect(video) : [];
    if (codes[0] && !signal.aborted) tell(codes[0].rawValue);
    await new Promise((resolve) => setTimeout(resolve, pause));
  }
}

/** As on phones. The library's own form for browsers leaves the camera on when it is left early. */
export function QrScanner({ onRead, onFail }: QrScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  const read = useEffectEvent(onRead);
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    const life = new AbortController();
    film(video.current!, life.signal, (text) => read(text)).catch(() => {
      if (!life.signal.aborted) fail();
      life.abort();
    });
    return () => life.abort();
  }, []);
  return (
    <video
      ref={video}
      autoPlay
      muted
      playsInline
      style={{ height: '100%', objectFit: 'cover', position: 'absolute', width: '100%' }}
    />
  );
}
