import { cn } from '@app/ui/cn';

const SIZES = { xs: 'h-4', sm: 'h-6', md: 'h-8', lg: 'h-12' };

interface SimbriefLogoProps {
  size?: keyof typeof SIZES;
  className?: string;
}

/**
 * The service's name beside a briefing sheet, in the colour of the text around it. The smallest is
 * the sheet alone: nobody could read the name.
 */
export function SimbriefLogo({ size = 'md', className }: SimbriefLogoProps) {
  return (
    <svg
      role="img"
      aria-label="SimBrief"
      viewBox={size === 'xs' ? '2 4 20 24' : '0 0 104 32'}
      // Buttons give their icons a size of their own.
      className={cn('w-auto! shrink-0', SIZES[size], className)}
      fill="none"
      stroke="currentColor"
      strokeWidth="2"
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <path d="M4 5.5h11l5 5V26.5H4zM15 5.5v5h5" opacity="0.55" />
      <path
        d="M7.5 21.5l3-5 3 2.5 3-5"
        className={size === 'xs' ? '' : 'text-primary'}
        strokeWidth="2.4"
      />
      {size !== 'xs' && (
        <text
          x="27"
          y="22"
          fill="currentColor"
          stroke="none"
          className="font-sans font-semibold tracking-tight"
          fontSize="17"
        >
          SimBrief
        </text>
      )}
    </svg>
  );
}
