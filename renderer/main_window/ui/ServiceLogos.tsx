/*
 * Small marks for services, drawn as an image, as inline SVG or as an icon. Each is hidden from
 * screen readers, and takes the caller's props last, so that size, class and even these defaults
 * can be set from outside.
 */
import { Heart, type LucideProps } from 'lucide-react';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { discordLogoUrl } from './discordLogo';

// Decoration beside texts that name the services.

export function DiscordLogo(props: ComponentProps<'img'>) {
  return <img src={discordLogoUrl} alt="" aria-hidden draggable={false} {...props} />;
}

/** A compass needle. */
export const NavigraphLogo = (props: ComponentProps<'svg'>) => (
  <svg aria-hidden viewBox="0 0 16 16" fill="currentColor" {...props}>
    <path d="M14 2 9.4 14 7.6 8.4 2 6.6z" />
  </svg>
);

/** Two crossing airways. */
export const XPNavDataLogo = (props: ComponentProps<'svg'>) => (
  <svg aria-hidden viewBox="0 0 16 16" fill="none" stroke="currentColor" strokeWidth="2" {...props}>
    <path d="M2 13 14 3M2 4l12 8" />
    <circle cx="8" cy="8" r="2.2" fill="currentColor" stroke="none" />
  </svg>
);

/**
 * The filling follows the text colour, so a text colour in className changes outline and filling
 * together.
 */
export function DonationLogo({ className, ...props }: LucideProps) {
  return <Heart aria-hidden className={cn('fill-current text-cat-red', className)} {...props} />;
}
