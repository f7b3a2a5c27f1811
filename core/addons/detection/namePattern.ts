const matchers = new Map<string, RegExp>();

interface PatternRules {
  /** A question mark stands for one character, or for one at most. */
  questionMark: 'one' | 'optional';
}

/**
 * A test for names of which a pattern tells parts: a star stands for any characters. Small and
 * capital letters are the same.
 */
export function namePattern(pattern: string, { questionMark }: PatternRules): RegExp {
  const key = `${questionMark} ${pattern}`;
  const known = matchers.get(key);
  if (known) return known;
  const source = pattern.replace(/[^\w\s-]/g, (character) => {
    if (character === '*') return '[^/]*';
    if (character === '?') return questionMark === 'one' ? '[^/]' : '[^/]?';
    return `\\u{${character.codePointAt(0)?.toString(16)}}`;
  });
  const matcher = new RegExp(`^${source}$`, 'iu');
  matchers.set(key, matcher);
  return matcher;
}
