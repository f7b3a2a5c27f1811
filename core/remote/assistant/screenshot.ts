import type { AssistantResult } from '@common/assistant/command';
import type { WebContents } from 'electron';

const MAX_WIDTH = 1_600;
const JPEG_QUALITY = 80;

/** The window as the pilot sees it, small enough for an assistant to read. */
export async function captureWindowScreenshot(
  page: Pick<WebContents, 'capturePage'>,
): Promise<AssistantResult> {
  const image = await page.capturePage();
  if (image.isEmpty()) throw new Error('The window gave an empty picture');
  const picture = image.getSize().width > MAX_WIDTH ? image.resize({ width: MAX_WIDTH }) : image;
  const base64 = picture.toJPEG(JPEG_QUALITY).toString('base64');
  return { ok: true, image: { base64, mimeType: 'image/jpeg' } };
}
