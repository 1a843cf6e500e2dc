import {
  getDocument,
  GlobalWorkerOptions,
  PDFDataRangeTransport,
  PDFWorker,
  type PDFDocumentLoadingTask,
} from 'pdfjs-dist/legacy/build/pdf.mjs';
import type { PdfContent } from './pdfContent';
import { folder, partsUntil, readPart } from './pdfParts';

async function startWorker(closing: AbortSignal): Promise<PDFWorker> {
  if (!GlobalWorkerOptions.workerSrc) {
    const script = await (await readPart('pdf.worker.min.mjs')).arrayBuffer();
    const file = new Blob([script], { type: 'text/javascript' });
    GlobalWorkerOptions.workerSrc = URL.createObjectURL(file);
  }
  closing.throwIfAborted();
  const worker = new PDFWorker();
  worker.promise.catch(() => undefined);
  closing.addEventListener('abort', () => worker.destroy());
  return worker;
}

class Transport extends PDFDataRangeTransport {
  /** Bytes. */
  received = 0;

  constructor(private content: PdfContent) {
    super(content.length, null);
  }

  override requestDataRange(begin: number, end: number): void {
    this.content.read(begin, end).then(
      (bytes) => {
        this.received += bytes.length;
        this.onDataRange(begin, bytes);
      },
      // Nobody waits for it any more.
      () => undefined,
    );
  }
}

function open(content: PdfContent, worker: PDFWorker, closing: AbortSignal) {
  const range = new Transport(content);
  const task = getDocument({
    range,
    worker,
    disableAutoFetch: true,
    disableStream: true,
    BinaryDataFactory: partsUntil(closing),
    useWorkerFetch: false,
    // For browsers that can't run the decoders.
    wasmUrl: new URL(`${folder}wasm/`, location.href).href,
    isEvalSupported: false,
  });
  return { range, task };
}

/** The library keeps all that it has received, until the document is opened anew. */
const enough = 24 * 1024 * 1024;

export interface PdfReader {
  pages: number;
  /** Fits the page into the space, and answers with its text. */
  draw(
    page: number,
    canvas: HTMLCanvasElement,
    space: { width: number; height: number },
    signal: AbortSignal,
  ): Promise<string>;
}

async function drawPage(
  task: PDFDocumentLoadingTask,
  ...[number, canvas, space, signal]: Parameters<PdfReader['draw']>
): Promise<string> {
  const page = await (await task.promise).getPage(number);
  signal.throwIfAborted();
  const { width, height } = page.getViewport({ scale: 1 });
  const scale = Math.min(space.width / width, space.height / height);
  // Sharp also when it is enlarged, within what phones can hold.
  const sharpness = Math.min(2 * devicePixelRatio, 2400 / (Math.max(width, height) * scale));
  const viewport = page.getViewport({ scale: scale * sharpness });
  Object.assign(canvas, { width: viewport.width, height: viewport.height });
  canvas.style.width = `${width * scale}px`;
  canvas.style.height = `${height * scale}px`;
  const drawing = page.render({ canvas, viewport });
  const cancel = () => drawing.cancel();
  signal.addEventListener('abort', cancel);
  try {
    await drawing.promise;
    const { items } = await page.getTextContent();
    return items.map((item) => ('str' in item ? item.str : '')).join(' ');
  } finally {
    signal.removeEventListener('abort', cancel);
    page.cleanup();
  }
}

/** Lets go of the document when the signal comes. */
export async function readPdf(
  coming: Promise<PdfContent>,
  closing: AbortSignal,
): Promise<PdfReader> {
  // It starts while the content is still on its way.
  const [worker, content] = await Promise.all([startWorker(closing), coming]);
  closing.throwIfAborted();
  let opened = open(content, worker, closing);
  const { numPages: pages } = await opened.task.promise;
  let turn: Promise<unknown> = Promise.resolve();
  return {
    pages,
    draw(page, canvas, space, signal) {
      const drawn = turn.then(async () => {
        signal.throwIfAborted();
        closing.throwIfAborted();
        if (opened.range.received > enough) {
          await opened.task.destroy();
          opened = open(content, worker, closing);
        }
        return drawPage(opened.task, page, canvas, space, signal);
      });
      turn = drawn.catch(() => undefined);
      return drawn;
    },
  };
}
