/*
 * Shows the runway ends in use together with the evidence for them: the ATIS letters, or how far
 * the wind is off the runway. An ATIS that splits its runways gives two lines, one for arrivals
 * and one for departures, while all else fits on one line. Ends lays out each line, and
 * AtisLetters picks the badges for an ATIS without a split.
 */
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { AtisLetterBadge } from './AtisLetterBadge';
import type { ActiveRunway } from './activeRunway';

/** From farther aside, less than half of the wind blows along a runway. */
const MOST_ALIGNED_DEG = 60;

interface ActiveRunwayLineProps {
  active: ActiveRunway;
  /** Of the airport, where no station that names runways has one. */
  atisLetter: string | null;
}

/** The runways in use, and who says so. */
export function ActiveRunwayLine({ active, atisLetter }: ActiveRunwayLineProps) {
  const { t } = useTranslation();
  // The source is tested first because the wind variant has no split field. In this branch a side
  // without a letter gets no badge; the letter of the airport isn't used in its place.
  if (active.source === 'atis' && active.split) {
    const { arrivals, departures, arrivalLetter, departureLetter } = active;
    return (
      <>
        <Ends label={t('airportInfo.conditions.arrivals')} ends={arrivals}>
          {arrivalLetter && <AtisLetterBadge letter={arrivalLetter} />}
        </Ends>
        <Ends label={t('airportInfo.conditions.departures')} ends={departures}>
          {departureLetter && <AtisLetterBadge letter={departureLetter} />}
        </Ends>
      </>
    );
  }
  const label = t(
    active.ends.length > 1 ? 'airportInfo.activeRunways' : 'airportInfo.activeRunway',
  );
  return (
    <Ends label={label} ends={active.ends}>
      {active.source === 'wind' ? (
        <span className="truncate text-2xs text-muted-foreground">
          {t(
            active.deltaDeg > MOST_ALIGNED_DEG
              ? 'airportInfo.windAcross'
              : 'airportInfo.windAligned',
            { delta: active.deltaDeg },
          )}
        </span>
      ) : (
        <AtisLetters {...active} atisLetter={atisLetter} />
      )}
    </Ends>
  );
}

type Letters = Record<'arrivalLetter' | 'departureLetter' | 'atisLetter', string | null>;

function AtisLetters({ arrivalLetter, departureLetter, atisLetter }: Letters) {
  // Letters A and B give two badges marked by side; A and A give a single one without a side.
  if (arrivalLetter && departureLetter && arrivalLetter !== departureLetter) {
    return (
      <>
        <AtisLetterBadge letter={arrivalLetter} use="arrival" />
        <AtisLetterBadge letter={departureLetter} use="departure" />
      </>
    );
  }
  // The letter of a station that names runways goes before that of the airport, which is the last
  // resort.
  const letter = arrivalLetter ?? departureLetter ?? atisLetter;
  return letter && <AtisLetterBadge letter={letter} />;
}

interface EndsProps {
  label: string;
  ends: readonly string[];
  children: ReactNode;
}

function Ends({ label, ends, children }: EndsProps) {
  return (
    <p className="flex min-h-6 items-center gap-1.5">
      <span className="shrink-0 text-xs text-muted-foreground">{label}</span>
      <span className="identifier font-semibold text-cat-emerald">{ends.join(', ')}</span>
      {children}
    </p>
  );
}
