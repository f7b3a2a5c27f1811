import { Fragment } from 'react';

/** A text in which no line ends behind the hyphen of "X-Plane". */
export function Unbroken({ text }: { text: string }) {
  return text.split('X-Plane').map((part, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the parts have no other name
    <Fragment key={index}>
      {index > 0 && <span className="whitespace-nowrap">X-Plane</span>}
      {part}
    </Fragment>
  ));
}
