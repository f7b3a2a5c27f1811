import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { appendFileSync, mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium, type Page } from 'playwright-core';
import { programCommand } from '../../scripts/programCommand';
import { PATIENCE_MS } from './patience';

interface ProgramOptions {
  /** The program's data; a folder of an earlier run goes on where that ended. */
  userDataFolder: string;
  args?: string[];
  env?: Record<string, string>;
  /** Another program than the built one. */
  command?: string[];
}

export type RunningApp = Awaited<ReturnType<typeof startApp>>;

const DEBUG_ADDRESS = /inspected at (\S+)|DevTools listening on ws:\/\/([^/]+)/;
const CONNECTION_TIMEOUT_MS = 5_000;
const PROGRAM_PAGE = /^(app:|http:\/\/[^/]+\.app\.localhost)/;

export function createUserDataFolder(): string {
  return mkdtempSync(join(tmpdir(), 'corvane-test-'));
}

/** Runs the program to its end, as for a start that only prints something. */
export async function runProgram(options: ProgramOptions) {
  const program = launch(options);
  const [exitCode] = await once(program.process, 'close');
  return { exitCode: exitCode as number, output: program.output() };
}

/** Starts the program, with no window on the screen, and waits for its first page. */
export async function startApp(options: ProgramOptions) {
  const program = launch(options);
  const address = await program.debugAddress;
  const exitCode = once(program.process, 'close').then(([code]) => code as number);

  /**
   * Waits for a window by its address, over a connection of its own. One that is made while a page is
   * crashed never sees it come back, so others follow.
   */
  async function findPage(url: RegExp, connections = 6): Promise<Page> {
    const browser = await chromium.connectOverCDP(address);
    const [context] = browser.contexts();
    if (!context) throw new Error('The program has no pages');
    const timeout = CONNECTION_TIMEOUT_MS;
    const reach = async (page: Page) => {
      await page.waitForURL(url, { waitUntil: 'load', timeout });
      return page;
    };
    const newPage = context.waitForEvent('page', { timeout }).then(reach);
    return Promise.any([...context.pages().map(reach), newPage]).catch((error: Error) => {
      if (connections > 1) return findPage(url, connections - 1);
      throw error;
    });
  }

  const page = await findPage(PROGRAM_PAGE).catch((error: Error) => {
    program.process.kill();
    throw new Error(`${error.message}\n${program.output()}`);
  });

  page.setDefaultTimeout(PATIENCE_MS);

  return {
    page,
    /** Also brings back the page after a crash, for which Playwright gives up a connection. */
    findPage,
    output: program.output,
    exitCode,

    /** Prepares the answer to the next file dialog or message box. */
    answerDialog(answer: object): void {
      appendFileSync(dialogAnswersIn(options.userDataFolder), `${JSON.stringify(answer)}\n`);
    },

    /** Ends the program as the system does, and answers its exit code. */
    stop(): Promise<number> {
      program.process.kill('SIGTERM');
      return exitCode;
    },
  };
}

function launch({ userDataFolder, args = [], env, command = programCommand() }: ProgramOptions) {
  const [program = '', ...programArgs] = command;
  const child = spawn(program, [...programArgs, ...args], {
    stdio: ['ignore', 'pipe', 'pipe'],
    env: {
      ...process.env,
      E2E_USER_DATA_DIR: userDataFolder,
      CORVANE_DEBUG_PORT: '0',
      CORVANE_HEADLESS: '1',
      CORVANE_DIALOG_ANSWERS: dialogAnswersIn(userDataFolder),
      ...env,
    },
  });
  let output = '';
  const debugAddress = new Promise<string>((resolve, reject) => {
    for (const stream of [child.stdout, child.stderr]) {
      stream.on('data', (text: Buffer) => {
        output += text;
        const [, address, host] = DEBUG_ADDRESS.exec(output) ?? [];
        if (address ?? host) resolve(address ?? `http://${host}`);
      });
    }
    child.on('close', (code) => reject(new Error(`The program ended with ${code}:\n${output}`)));
  });
  debugAddress.catch(() => undefined); // Not every run waits for it.
  return { process: child, debugAddress, output: () => output };
}

function dialogAnswersIn(userDataFolder: string): string {
  return join(userDataFolder, 'dialog-answers');
}
