// The build that older tablets can run too.
import { GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs';
import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.mjs?worker&url';

// A module of its own, so that the library loads with the first chart.
GlobalWorkerOptions.workerSrc = workerUrl;

export { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
