/*
 * Shows the raw report in a collapsible whose open state is one flag in the info tab store, so the
 * choice outlasts this component and isn't tied to an airport.
 */
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { useTranslation } from 'react-i18next';
import { useInfoTabStore } from '../useInfoTabStore';

interface RawMetarSectionProps {
  raw: string;
}

/** The weather report as it was sent. */
export function RawMetarSection({ raw }: RawMetarSectionProps) {
  const { t } = useTranslation();
  const isOpen = useInfoTabStore((state) => state.rawMetarExpanded);
  const toggle = useInfoTabStore((state) => state.toggle);
  // The new state that onOpenChange passes is ignored, and the stored flag is flipped instead.
  // That stays right as long as the flag alone drives the collapsible.
  return (
    <Collapsible open={isOpen} onOpenChange={() => toggle('rawMetarExpanded')}>
      <CollapsibleSectionTrigger>{t('airportInfo.rawMetar')}</CollapsibleSectionTrigger>
      <CollapsibleContent>
        <p className="pb-1 font-mono text-2xs break-all select-text">{raw}</p>
      </CollapsibleContent>
    </Collapsible>
  );
}
