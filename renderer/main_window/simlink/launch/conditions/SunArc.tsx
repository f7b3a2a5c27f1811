/*
 * Draws the sun's curve over the day with the sun or moon at the chosen hour, above a slider that
 * changes that hour. It holds no state: the slider reports through onChange, and the picture moves
 * once the parent passes the new hour back.
 */
import { Slider } from '@app/ui/Slider';
import { formatHoursMinutes } from '@app/units/formatTime';
import { useTranslation } from 'react-i18next';
import { ARC_HEIGHT, ARC_WIDTH, horizonHeight, sunArcLine, sunArcPoint } from './sunArc';
import { isDaylight, type SunDay, starlight } from './sunDay';
import { TwinklingStars } from './TwinklingStars';

interface SunArcProps {
  day: SunDay;
  /**
   * In hours from 0 to 24, which the slider moves in quarters, so 13.25 is 13:15.
   */
  hour: number;
  onChange: (hour: number) => void;
}

/** The sun's way over the day, on which the pilot chooses the hour. */
export function SunArc({ day, hour, onChange }: SunArcProps) {
  const { t } = useTranslation();
  // Decides both the colour of the line that goes by the hour and whether the sun or the moon is
  // drawn.
  const isDay = isDaylight(day, hour);
  const { x, y } = sunArcPoint(hour, day);
  const horizon = horizonHeight(day);
  // A polar day has no sunrise or sunset to show, so both read as a dash.
  const clockText = (at: number) => (day.polar ? '—' : formatHoursMinutes(at));
  // The view box starts at 24 and is 30 shorter than the arc, which trims 24 units above and 6
  // below. Whatever reaches beyond it still shows, as overflow is visible. The drawing is hidden
  // from screen readers, and the labelled slider serves them instead.
  return (
    <div className="flex flex-col gap-1">
      <svg
        viewBox={`0 24 ${ARC_WIDTH} ${ARC_HEIGHT - 30}`}
        className="block w-full overflow-visible"
        fill="none"
        aria-hidden
      >
        <TwinklingStars opacity={starlight(day, hour)} />
        <line x1={20} x2={400} y1={horizon} y2={horizon} className="stroke-foreground/15" />
        <polyline
          points={sunArcLine(day)}
          strokeWidth={2}
          className="stroke-(--xp-cyan-light) opacity-30"
        />
        <polyline
          points={sunArcLine(day, hour)}
          strokeWidth={2.5}
          strokeLinecap="round"
          className={isDay ? 'stroke-warning' : 'stroke-primary'}
        />
        <g transform={`translate(${x} ${y})`}>{isDay ? <Sun /> : <Moon />}</g>
      </svg>
      <div className="flex items-center gap-3 text-xs font-semibold">
        <p>
          <span className="section-heading block text-foreground">
            {t('launcher.timePresets.sunrise')}
          </span>
          {clockText(day.sunrise)}
        </p>
        {/* As wide as the sun's way above it. */}
        <Slider
          aria-label={t('launcher.time.set')}
          min={0}
          max={24}
          step={0.25}
          value={[hour]}
          onValueChange={([chosen]) => onChange(chosen ?? hour)}
        />
        <p className="text-right">
          <span className="section-heading block text-foreground">
            {t('launcher.timePresets.sunset')}
          </span>
          {clockText(day.sunset)}
        </p>
      </div>
    </div>
  );
}

/**
 * Drawn around the origin, because the group around it moves it to its point on the arc.
 */
function Sun() {
  return (
    <g className="fill-warning">
      <circle r={34} className="opacity-10" />
      <circle r={16} className="opacity-25" />
      <circle r={7} />
    </g>
  );
}

/** A disc with a smaller one cut out of it. */
function Moon() {
  return (
    <g className="fill-(--xp-cyan-glow)">
      <mask id="moon-crescent">
        <circle r={9} fill="white" />
        <circle r={7.5} cx={4} cy={-3} fill="black" />
      </mask>
      <circle r={28} className="opacity-10" />
      <circle r={9} mask="url(#moon-crescent)" />
    </g>
  );
}
