/** Remembers what a function made of an object for as long as that object is in use. */
export function oncePerObject<Source extends object, Answer extends object>(
  make: (source: Source) => Answer,
): (source: Source) => Answer {
  const answers = new WeakMap<Source, Answer>();
  return (source) => {
    const known = answers.get(source);
    if (known) return known;
    const answer = make(source);
    answers.set(source, answer);
    return answer;
  };
}
