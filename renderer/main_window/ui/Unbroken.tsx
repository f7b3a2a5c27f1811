import { Fragment } from 'react';

/** What a line would end within, behind a hyphen. */
const NAMES = /(X-Plane|--[\w=]+)/;

/** A text in which "X-Plane" and the arguments of programs stand in one line each. */
export function Unbroken({ text }: { text: string }) {
  return text.split(NAMES).map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no other name
    <Fragment key={index}>
      {NAMES.test(part) ? <span className="whitespace-nowrap">{part}</span> : part}
    </Fragment>
  ));
}
