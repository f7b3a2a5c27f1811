import type { NativeImage } from 'electron';
import type { DevtoolsSession } from './chromium/devtools';

/** Nothing here could make a picture smaller later on, so it is taken in a size that is of use. */
const MAX_WIDTH = 1_600;
const JPEG_QUALITY = 80;

/** What the page shows, as an image that can only be written as JPEG. */
export async function captureScreenshot(session: DevtoolsSession): Promise<NativeImage> {
  const { cssVisualViewport } = await session.send('Page.getLayoutMetrics');
  const { clientWidth, clientHeight, pageX: x, pageY: y } = cssVisualViewport;
  const scale = Math.min(1, MAX_WIDTH / clientWidth);
  const { data } = await session.send('Page.captureScreenshot', {
    format: 'jpeg',
    quality: JPEG_QUALITY,
    clip: { x, y, width: clientWidth, height: clientHeight, scale },
  });
  const size = { width: Math.round(clientWidth * scale), height: Math.round(clientHeight * scale) };
  const image: Pick<NativeImage, 'isEmpty' | 'getSize' | 'toJPEG'> = {
    isEmpty: () => data === '',
    getSize: () => size,
    toJPEG: () => Buffer.from(data, 'base64'),
  };
  // The program asks for no more of it.
  return image as NativeImage;
}
