import { Heart, type LucideProps } from 'lucide-react';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { discordLogoUrl } from './discordLogo';

// Decoration beside texts that name the services.

export function DiscordLogo(props: ComponentProps<'img'>) {
  return <img src={discordLogoUrl} alt="" aria-hidden draggable={false} {...props} />;
}

export function DonationLogo({ className, ...props }: LucideProps) {
  return <Heart aria-hidden className={cn('fill-current text-cat-red', className)} {...props} />;
}
