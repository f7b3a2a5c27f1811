/** A frequency whose MHz the wheel turns by themselves. */
export function CoarseDigits({ frequency }: { frequency: string }) {
  const [mhz, khz] = frequency.split('.');
  return (
    <>
      <span data-coarse-step="">{mhz}</span>.{khz}
    </>
  );
}
