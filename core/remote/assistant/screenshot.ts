import type { AssistantResult } from '@common/assistant/command';
import { sleep } from '@common/async/withTimeout';
import type { WebContents } from 'electron';

const MAX_WIDTH = 1_600;
const JPEG_QUALITY = 80;
/** The page marks the keys and pairing codes that it shows the pilot. */
const NO_SECRETS = '[data-secret] { visibility: hidden !important }';
/** The picture is of what the page drew last. */
const DRAWN_AFTER_MS = 100;

/** The window as the pilot sees it but for secrets, small enough for an assistant to read. */
export async function captureWindowScreenshot(
  page: Pick<WebContents, 'capturePage' | 'insertCSS' | 'removeInsertedCSS'>,
): Promise<AssistantResult> {
  const styleKey = await page.insertCSS(NO_SECRETS);
  await sleep(DRAWN_AFTER_MS);
  const image = await page.capturePage().finally(() => page.removeInsertedCSS(styleKey));
  if (image.isEmpty()) throw new Error('The window gave an empty picture');
  const picture = image.getSize().width > MAX_WIDTH ? image.resize({ width: MAX_WIDTH }) : image;
  const base64 = picture.toJPEG(JPEG_QUALITY).toString('base64');
  return { ok: true, image: { base64, mimeType: 'image/jpeg' } };
}
