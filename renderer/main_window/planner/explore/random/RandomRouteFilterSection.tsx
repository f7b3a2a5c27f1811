/*
 * Edits the conditions on a destination other than its distance: scope, custom airports,
 * controllers and weather. Each control sends the parent a complete new set of choices, made from
 * the current ones with one field replaced. The collapsed header carries a badge with the number
 * of conditions in force, so they stay noticeable while the section is closed.
 */
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import { Badge } from '@app/ui/Badge';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { ToggleGroup, ToggleGroupItem } from '@app/ui/ToggleGroup';
import { WEATHER_CATEGORIES, type WeatherCategory } from '@common/weather/weatherCategories';
import { useTranslation } from 'react-i18next';
import { SwitchRow } from '../SwitchRow';
import { WeatherToggle } from '../weather/WeatherToggle';
import { RANDOM_ROUTE_SCOPES } from './pickRandomDestinations';
import type { RandomRouteChoices } from './useRandomRoutes';

interface RandomRouteFilterSectionProps {
  /**
   * `useRandomRoutes` reports `atcOnly` as false while no network is chosen, so the switch and the
   * count show only what the search applies.
   */
  choices: RandomRouteChoices;
  onChange: (choices: RandomRouteChoices) => void;
}

/** What a destination has to offer, closed until the pilot asks for it. */
export function RandomRouteFilterSection({ choices, onChange }: RandomRouteFilterSectionProps) {
  const { t } = useTranslation();
  // Without a network the switch for controllers is disabled and says that one has to be chosen
  // first.
  const { network } = useOnlineNetwork();
  const { scope, customOnly, atcOnly, weather } = choices;
  // Counts kinds of condition, not single values: a domestic scope with two weather categories
  // gives 2. At 0 the badge is left out.
  const activeCount = [scope !== 'any', customOnly, atcOnly, weather.length > 0].filter(
    Boolean,
  ).length;
  // Merges into the choices of this render, so a control names just the field it changes and the
  // others are kept. The parent replaces its state with the result and needs no merging of its
  // own.
  const change = (changes: Partial<RandomRouteChoices>) => onChange({ ...choices, ...changes });
  return (
    <Collapsible>
      <CollapsibleSectionTrigger
        indicator={activeCount > 0 && <Badge variant="info">{activeCount}</Badge>}
      >
        {t('explorePanel.random.filters')}
      </CollapsibleSectionTrigger>
      <CollapsibleContent className="flex flex-col gap-2 pt-1">
        <ChoiceGroup
          size="xs"
          className="*:flex-1"
          aria-label={t('explorePanel.random.filters')}
          value={scope}
          onChoose={(chosen) => change({ scope: chosen })}
        >
          {RANDOM_ROUTE_SCOPES.map((one) => (
            <ToggleGroupItem key={one} value={one}>
              {t(`explorePanel.random.scope.${one}`)}
            </ToggleGroupItem>
          ))}
        </ChoiceGroup>
        <SwitchRow
          label={t('explorePanel.random.customOnly')}
          checked={customOnly}
          onChange={(checked) => change({ customOnly: checked })}
        />
        <SwitchRow
          label={t('explorePanel.random.onlineOnly')}
          blockedBy={network ? undefined : t('explorePanel.random.chooseNetwork')}
          checked={atcOnly}
          onChange={(checked) => change({ atcOnly: checked })}
        />
        <h4 className="text-xs">{t('explorePanel.random.weather')}</h4>
        <ToggleGroup
          type="multiple"
          variant="subtle"
          size="xs"
          className="flex-wrap"
          aria-label={t('explorePanel.random.weather')}
          value={[...weather]}
          onValueChange={(chosen) => change({ weather: chosen as WeatherCategory[] })}
        >
          {WEATHER_CATEGORIES.map((category) => (
            <WeatherToggle key={category} category={category} />
          ))}
        </ToggleGroup>
      </CollapsibleContent>
    </Collapsible>
  );
}
