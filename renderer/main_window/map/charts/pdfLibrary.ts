import { GlobalWorkerOptions } from 'pdfjs-dist';
import workerUrl from 'pdfjs-dist/build/pdf.worker.mjs?worker&url';

// A module of its own, so that the library loads with the first chart.
GlobalWorkerOptions.workerSrc = workerUrl;

export { getDocument } from 'pdfjs-dist';
