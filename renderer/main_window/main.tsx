/*
 * Starts the renderer; the side-effect import stays first, so that it has run before the startup
 * module is evaluated.
 */
import '@common/remote/olderBrowsers';
import { startRenderer } from './startup/startRenderer';

void startRenderer();
