/*
 * Draws a small badge that says where navigation data comes from: the provider's name with its
 * logo, or, without a provider, a translated label that navDataSourceLabelKey picks by source
 * first and by file path second.
 */
import { Badge } from '@app/ui/Badge';
import { NavigraphLogo, XPNavDataLogo } from '@app/ui/ServiceLogos';
import type { NavDataSource } from '@common/nav/sources';
import type { ComponentType } from 'react';
import { useTranslation } from 'react-i18next';
import { navDataSourceLabelKey } from './navDataSourceLabelKey';

type Provider = NonNullable<NavDataSource['provider']>;

/**
 * Being a Record over Provider, this stops compiling when a provider is added without a logo.
 */
const NAVDATA_PROVIDER_ICONS: Record<Provider, ComponentType<{ className?: string }>> = {
  Navigraph: NavigraphLogo,
  XPNavData: XPNavDataLogo,
};

interface ProviderBadgeProps {
  source: Partial<Pick<NavDataSource, 'source' | 'provider'>>;
  /** Of the file, for a source that nothing else tells of. */
  path?: string | null;
}

/** Who made the data. */
export function ProviderBadge({ source: { source, provider }, path }: ProviderBadgeProps) {
  const { t } = useTranslation();
  // Stays undefined without a provider, so the badge then shows text alone.
  const Logo = provider && NAVDATA_PROVIDER_ICONS[provider];
  return (
    <Badge variant="secondary">
      {Logo && <Logo className="size-3.5!" />}
      {provider ?? t(navDataSourceLabelKey(source, path))}
    </Badge>
  );
}
