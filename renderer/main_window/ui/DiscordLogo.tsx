import type { ComponentProps } from 'react';
import { discordLogoUrl } from './discordLogo';

/** Stands beside a text that names the service. */
export function DiscordLogo(props: ComponentProps<'img'>) {
  return <img src={discordLogoUrl} alt="" aria-hidden draggable={false} {...props} />;
}
