/*
 * Checks that the waiting and the blocking variant try again after the same failures. The platform
 * is passed in, so the outcome does not depend on the machine, and the text of each answer tells
 * how many tries it took.
 */
import { expect, test } from 'vitest';
import { whenReleased, whenReleasedSync } from './whenReleased';

/** A change that is refused so many times before it works. */
function createChange(refusals: number, code: string) {
  let tries = 0;
  return () => {
    tries += 1;
    if (tries <= refusals) throw Object.assign(new Error(`refused ${tries}`), { code });
    return `done at ${tries}`;
  };
}

// Endless refusals end with "refused 7": six tries that are each followed by a wait, then a last
// one whose error gets through.
test.each([
  { refusals: 2, code: 'EPERM', platform: 'win32', answer: 'done at 3' },
  { refusals: 1, code: 'EBUSY', platform: 'win32', answer: 'done at 2' },
  { refusals: Infinity, code: 'EACCES', platform: 'win32', answer: /^refused [5-9]$/ },
  { refusals: 1, code: 'ENOSPC', platform: 'win32', answer: 'refused 1' },
  { refusals: 1, code: 'EPERM', platform: 'linux', answer: 'refused 1' },
] as const)(
  'on $platform, after $refusals × $code: $answer',
  async ({ refusals, code, platform, answer }) => {
    const change = createChange(refusals, code);
    const tellFailure = (error: unknown) => (error as Error).message;
    const outcome = await whenReleased(async () => change(), platform).catch(tellFailure);
    expect(outcome).toMatch(answer);

    // The first change has used up its refusals, so the second variant needs its own counter.
    const changeAtOnce = createChange(refusals, code);
    // The async wrapper turns a throw into a rejection, and one handler serves both variants.
    const tryAtOnce = async () => whenReleasedSync(changeAtOnce, platform);
    expect(await tryAtOnce().catch(tellFailure)).toMatch(answer);
  },
);
