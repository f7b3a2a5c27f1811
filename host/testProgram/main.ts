import * as electron from 'electron';

/** A program for the tests of the host: its pages can have it run any expression. */
const { app, BrowserWindow, ipcMain, protocol } = electron;

app.setPath('userData', process.env.E2E_USER_DATA_DIR ?? '');
if (!app.requestSingleInstanceLock()) process.exit(0);
app.commandLine.appendSwitch('remote-debugging-port', '0');
protocol.registerSchemesAsPrivileged([{ scheme: 'app' }]);

/** What the expressions of the tests have noted. */
const notes: unknown[] = [];
ipcMain.handle('run', ({ sender }, code: string, ...args: unknown[]) => {
  const run = Function('electron', 'sender', 'notes', 'args', `return ${code}`);
  return run(electron, sender, notes, args);
});
app.on('second-instance', (_event, argv) => notes.push(argv.at(-1)));

await app.whenReady();
protocol.handle('app', ({ url }) => {
  const { pathname } = new URL(url);
  const headers = {
    'Content-Type': 'text/html',
    'Content-Security-Policy': "default-src 'self'; frame-src *",
  };
  return new Response(`<title>${pathname}</title><a href="/second">Next</a>`, { headers });
});
const preload = `${import.meta.dirname}/preload.cjs`;
const window = new BrowserWindow({ title: 'Test', webPreferences: { preload } });
void window.loadURL('app://test/first');
