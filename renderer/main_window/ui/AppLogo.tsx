/*
 * Draws the app's logo as an inline SVG on a square of 1024 units, scaled by a size class. The
 * shapes are painted in order, so later ones cover earlier ones: optional backdrop, blurred glow,
 * ring, glow of the bars, then the bars. Gradients and filters are defined once at the top and
 * referred to by name through a small helper.
 */
import { useId } from 'react';
import { cn } from './cn';

const sizes = { sm: 'size-10', md: 'size-16', lg: 'size-20', xl: 'size-32' };

/**
 * The middle of the 1024 unit view box, around which the ring and the bars are laid out.
 */
const CENTER = 512;
/**
 * The offsets are half the width and half the height (76 of 152, 320 of 640), which centres the
 * bar. Change a size and its offset together, or the bars no longer cross in the middle of the
 * ring.
 */
const BAR = { x: CENTER - 76, y: CENTER - 320, width: 152, height: 640, rx: 14 };
/**
 * One turn for each bar, such as rotate(-32 512 512). The last two numbers are the pivot; without
 * them SVG would turn the bar around the top left corner.
 */
const BAR_TURNS = [-32, 32].map((degrees) => `rotate(${degrees} ${CENTER} ${CENTER})`);

interface AppLogoProps {
  size?: keyof typeof sizes;
  withBackground?: boolean;
  className?: string;
}

/** Two crossed runways in a ring. */
export function AppLogo({ size = 'md', withBackground = false, className }: AppLogoProps) {
  // Gradients and filters are found by name in the whole page, so each logo has its own.
  const id = useId();
  // The name must match an id in the defs below, prefix included. A fill that points to a missing
  // id paints nothing.
  const paint = (name: string) => `url(#${id}${name})`;
  // Shared by the full circles. The two half arcs below repeat these numbers by hand: they start
  // at x = 512 - 380 = 132 and run 760 to x = 892, so a new radius has to be entered there as
  // well.
  const ring = { cx: CENTER, cy: CENTER, r: 380, fill: 'none' };

  // Each bar's shadow filter sits on a group outside the rotated one. Both shadows therefore fall
  // the same way, down and to the right, instead of turning with their bars.
  return (
    <svg
      viewBox="0 0 1024 1024"
      role="img"
      aria-label="Corvane"
      className={cn('shrink-0', sizes[size], className)}
    >
      <defs>
        <radialGradient id={`${id}sky`} cx="50%" cy="42%" r="70%">
          <stop offset="0" stopColor="#1d2b38" />
          <stop offset="1" stopColor="#070b10" />
        </radialGradient>
        <linearGradient id={`${id}upper`}>
          <stop offset="0" stopColor="#0c6a94" />
          <stop offset="0.5" stopColor="#b5ecff" />
          <stop offset="1" stopColor="#0c6a94" />
        </linearGradient>
        <linearGradient id={`${id}lower`}>
          <stop offset="0" stopColor="#0c6a94" />
          <stop offset="0.5" stopColor="#4cc4f2" />
          <stop offset="1" stopColor="#0c6a94" />
        </linearGradient>
        <linearGradient id={`${id}bar`} x2="0" y2="1">
          <stop offset="0" stopColor="#d9f6ff" />
          <stop offset="0.45" stopColor="#35b6ea" />
          <stop offset="1" stopColor="#0a4f87" />
        </linearGradient>
        <linearGradient id={`${id}sheen`} x2="1" y2="0">
          <stop offset="0" stopColor="#ffffff" stopOpacity="0.3" />
          <stop offset="1" stopColor="#ffffff" stopOpacity="0" />
        </linearGradient>
        <filter id={`${id}wide`} x="-30%" y="-30%" width="160%" height="160%">
          <feGaussianBlur stdDeviation="32" />
        </filter>
        <filter id={`${id}near`} x="-30%" y="-30%" width="160%" height="160%">
          <feGaussianBlur stdDeviation="9" />
        </filter>
        <filter id={`${id}shadow`} x="-40%" y="-20%" width="180%" height="150%">
          <feDropShadow dx="8" dy="14" stdDeviation="18" floodColor="#000000" floodOpacity="0.65" />
        </filter>
      </defs>

      {withBackground && <rect width="1024" height="1024" fill={paint('sky')} />}

      <circle {...ring} stroke="#35c3f5" strokeWidth="64" opacity="0.15" filter={paint('wide')} />
      <circle {...ring} stroke="#35c3f5" strokeWidth="26" opacity="0.5" filter={paint('near')} />
      <path d="M132 512a380 380 0 0 1 760 0" fill="none" stroke={paint('upper')} strokeWidth="20" />
      <path d="M132 512a380 380 0 0 0 760 0" fill="none" stroke={paint('lower')} strokeWidth="20" />
      <circle {...ring} r={374} stroke="#ffffff" strokeWidth="1.5" opacity="0.15" />

      <g opacity="0.3" filter={paint('near')}>
        {BAR_TURNS.map((turn) => (
          <rect key={turn} {...BAR} fill="#35c3f5" transform={turn} />
        ))}
      </g>
      {BAR_TURNS.map((turn) => (
        <g key={turn} filter={paint('shadow')}>
          <g transform={turn}>
            <rect {...BAR} fill={paint('bar')} />
            <rect {...BAR} fill={paint('sheen')} />
            <path
              d={`M${BAR.x + 1} ${BAR.y + BAR.rx}v${BAR.height - 2 * BAR.rx}`}
              stroke="#ffffff"
              strokeWidth="1.5"
              opacity="0.25"
            />
          </g>
        </g>
      ))}
    </svg>
  );
}
