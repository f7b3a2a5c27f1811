/**
 * What the application's own pages may load. Pictures and data may come from any secure server,
 * since pilots add map styles of their own, and from services on the pilot's own computer.
 */
const SOURCES: Record<string, string[]> = {
  'default-src': ["'self'"],
  'script-src': ["'self'", "'unsafe-inline'"],
  'style-src': ["'self'", "'unsafe-inline'"],
  'img-src': ["'self'", 'data:', 'blob:', 'https:', 'http://localhost:*', 'http://127.0.0.1:*'],
  'font-src': ["'self'", 'data:'],
  'connect-src': [
    "'self'",
    'ws://localhost:*',
    'http://localhost:*',
    'http://127.0.0.1:*',
    'https:',
    'data:',
    'blob:',
  ],
  'worker-src': ["'self'", 'blob:'],
};

export const CONTENT_SECURITY_POLICY = Object.entries(SOURCES)
  .map(([directive, sources]) => [directive, ...sources].join(' '))
  .join('; ');
