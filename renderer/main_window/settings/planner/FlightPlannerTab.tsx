/*
 * Draws the planner page of the settings, where each control writes to the settings store as soon
 * as it changes. The groups take nothing from the page: each reads the planner settings itself
 * through usePlannerSettings and hands back just the field that was changed. Controls whose
 * options are strings get numbers and null turned into text on the way in and back again on the
 * way out. The fuel policy and the performance profiles come from their own components and sit
 * between the groups defined here.
 */
import { formatFlightLevel } from '@app/planner/profile/verticalProfile';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { RadioGroupSetting } from '@app/ui/settings/RadioGroupSetting';
import { SelectSetting } from '@app/ui/settings/SelectSetting';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SwitchSetting } from '@app/ui/settings/SwitchSetting';
import { useUnits } from '@app/units/useUnits';
import { FLIGHT_LEVELS_FROM_FT } from '@common/nav/flightLevel';
import { EXPORT_TARGETS } from '@common/plan/exportTargets';
import { useTranslation } from 'react-i18next';
import { SettingsPage } from '../SettingsPage';
import { FuelPolicyGroup } from './FuelPolicyGroup';
import { PerformanceProfilesTable } from './PerformanceProfilesTable';

/**
 * The values are what the settings store keeps, so changing one also touches settings already
 * stored. "as const" keeps them as literals, which gives onChange the exact values instead of any
 * string.
 */
const AIRWAY_NETWORKS = [
  { value: 'cruise', labelKey: 'settings.planner.airwaysCruise' },
  { value: 'high', labelKey: 'settings.planner.airwaysHigh' },
  { value: 'low', labelKey: 'settings.planner.airwaysLow' },
] as const;

/**
 * Goes into restrictedAirspace as it stands; the label is looked up at render, so it follows the
 * language.
 */
const RESTRICTED_AREAS = [
  { value: 'cross', labelKey: 'settings.planner.restrictedCross' },
  { value: 'avoid', labelKey: 'settings.planner.restrictedAvoid' },
] as const;

/**
 * The choices for approachPreference, which can be changed only while procedures are suggested.
 */
const APPROACH_TYPES = [
  { value: 'precision', labelKey: 'settings.planner.approachPrecision' },
  { value: 'rnav', labelKey: 'settings.planner.approachRnav' },
] as const;

/**
 * Stands for null in the select, whose options here are strings. It must not look like a number,
 * or it could be mistaken for a ceiling.
 */
const NO_CEILING = 'none';
/**
 * Always in feet, whatever unit the pilot reads. Only the labels are converted, so a change of
 * units leaves the stored ceiling alone.
 */
const CRUISE_CEILINGS_FT = [
  5000, 8000, 10_000, 12_000, 15_000, 18_000, 20_000, 24_000, 28_000, 32_000, 36_000, 41_000,
];
/**
 * In nautical miles, and stored so; the labels show them in the pilot's unit of distance.
 */
const ALTERNATE_RANGES_NM = [50, 100, 150, 250];

/** What the planner does by itself, and how. */
export function FlightPlannerTab() {
  const { t } = useTranslation();
  // The order here is the order on the page. The groups share no props, so one can be moved or
  // taken out without touching the others.
  return (
    <SettingsPage tab="planner" description={t('settings.planner.description')}>
      <RoutingGroup />
      <ProceduresGroup />
      <AlternateGroup />
      <FuelPolicyGroup />
      <PerformanceProfilesTable />
      <SavingGroup />
    </SettingsPage>
  );
}

/**
 * Gives the current settings and the function that changes them, as a pair to be taken apart like
 * that of useState.
 */
function usePlannerSettings() {
  // Two selections instead of one that returns both: a selector that built this array would return
  // a new one at each call, which never equals the last. "as const" makes it a tuple, so each
  // place keeps its own type.
  return [
    useSettingsStore((state) => state.planner),
    useSettingsStore((state) => state.updatePlannerSettings),
  ] as const;
}

/**
 * How a route is found: by itself or not, over which airways, with or without direct legs, through
 * or around restricted areas, and up to which altitude. The ceiling is the one setting here that
 * needs converting. 10,000 ft is offered as "10000" and comes back through Number as 10000, while
 * "none" comes back as null.
 */
function RoutingGroup() {
  const { t } = useTranslation();
  const units = useUnits();
  const [planner, update] = usePlannerSettings();
  // From FLIGHT_LEVELS_FROM_FT upwards, that altitude included, the label is a flight level; below
  // it is an altitude in the pilot's unit. The value is plain feet in both cases, as the select
  // finds the current choice by comparing strings.
  const ceilings = CRUISE_CEILINGS_FT.map((ft) => ({
    value: String(ft),
    label: ft >= FLIGHT_LEVELS_FROM_FT ? formatFlightLevel(ft) : units.altitude(ft),
  }));
  return (
    <SettingGroup title={t('settings.planner.routing')}>
      <div>
        <SwitchSetting
          title={t('settings.planner.autoRouteNewPlan')}
          description={t('settings.planner.autoRouteNewPlanDesc')}
          checked={planner.autoRouteNewPlan}
          onCheckedChange={(isOn) => update({ autoRouteNewPlan: isOn })}
        />
        <RadioGroupSetting
          title={t('settings.planner.airways')}
          description={t('settings.planner.airwaysDesc')}
          value={planner.airways}
          options={AIRWAY_NETWORKS.map(({ value, labelKey }) => ({ value, label: t(labelKey) }))}
          onChange={(airways) => update({ airways })}
        />
        <SwitchSetting
          title={t('settings.planner.directLegs')}
          description={t('settings.planner.directLegsDesc')}
          checked={planner.directLegs}
          onCheckedChange={(isOn) => update({ directLegs: isOn })}
        />
        <RadioGroupSetting
          title={t('settings.planner.restricted')}
          description={t('settings.planner.restrictedDesc')}
          value={planner.restrictedAirspace}
          options={RESTRICTED_AREAS.map(({ value, labelKey }) => ({ value, label: t(labelKey) }))}
          onChange={(restrictedAirspace) => update({ restrictedAirspace })}
        />
        <SelectSetting
          title={t('settings.planner.maxCruise')}
          description={t('settings.planner.maxCruiseDesc')}
          value={String(planner.maxCruiseAltitudeFt ?? NO_CEILING)}
          options={[{ value: NO_CEILING, label: t('settings.planner.maxCruiseNone') }, ...ceilings]}
          onChange={(ceiling) =>
            update({ maxCruiseAltitudeFt: ceiling === NO_CEILING ? null : Number(ceiling) })
          }
        />
      </div>
    </SettingGroup>
  );
}

/**
 * The approach preference is greyed out while procedures aren't suggested, but its value is kept
 * and shows again once they are. The hint about wind and runway doesn't depend on that switch and
 * stays usable.
 */
function ProceduresGroup() {
  const { t } = useTranslation();
  const [planner, update] = usePlannerSettings();
  return (
    <SettingGroup title={t('settings.planner.procedures')}>
      <div>
        <SwitchSetting
          title={t('settings.planner.suggestProcedures')}
          description={t('settings.planner.suggestProceduresDesc')}
          checked={planner.suggestProcedures}
          onCheckedChange={(isOn) => update({ suggestProcedures: isOn })}
        />
        <RadioGroupSetting
          title={t('settings.planner.approach')}
          description={t('settings.planner.approachDesc')}
          value={planner.approachPreference}
          options={APPROACH_TYPES.map(({ value, labelKey }) => ({ value, label: t(labelKey) }))}
          disabled={!planner.suggestProcedures}
          onChange={(approachPreference) => update({ approachPreference })}
        />
        <SwitchSetting
          title={t('settings.planner.windRunwayHint')}
          description={t('settings.planner.windRunwayHintDesc')}
          checked={planner.windRunwayHint}
          onCheckedChange={(isOn) => update({ windRunwayHint: isOn })}
        />
      </div>
    </SettingGroup>
  );
}

/**
 * Turning the suggestion off only disables the range and leaves alternateMaxNm as it was. The
 * range goes through a string both ways: 150 is offered as "150" and stored as 150 again.
 */
function AlternateGroup() {
  const { t } = useTranslation();
  const units = useUnits();
  const [planner, update] = usePlannerSettings();
  return (
    <SettingGroup title={t('settings.planner.alternate')}>
      <div>
        <SwitchSetting
          title={t('settings.planner.suggestAlternate')}
          description={t('settings.planner.suggestAlternateDesc')}
          checked={planner.suggestAlternate}
          onCheckedChange={(isOn) => update({ suggestAlternate: isOn })}
        />
        <RadioGroupSetting
          title={t('settings.planner.alternateRange')}
          description={t('settings.planner.alternateRangeDesc')}
          value={String(planner.alternateMaxNm)}
          options={ALTERNATE_RANGES_NM.map((nm) => ({
            value: String(nm),
            label: units.distance(nm, 0),
          }))}
          disabled={!planner.suggestAlternate}
          onChange={(range) => update({ alternateMaxNm: Number(range) })}
        />
      </div>
    </SettingGroup>
  );
}

/**
 * The formats come from EXPORT_TARGETS, so a target added there appears here without a change.
 * Their labels are shown as they are, not looked up as translations like the other texts.
 */
function SavingGroup() {
  const { t } = useTranslation();
  const [planner, update] = usePlannerSettings();
  return (
    <SettingGroup title={t('settings.planner.saving')}>
      <div>
        <SelectSetting
          title={t('settings.planner.format')}
          description={t('settings.planner.formatDesc')}
          value={planner.exportFormat}
          options={EXPORT_TARGETS.map(({ id, label }) => ({ value: id, label }))}
          onChange={(exportFormat) => update({ exportFormat })}
        />
        <SwitchSetting
          title={t('settings.planner.askFileName')}
          description={t('settings.planner.askFileNameDesc')}
          checked={planner.askFileName}
          onCheckedChange={(isOn) => update({ askFileName: isOn })}
        />
      </div>
    </SettingGroup>
  );
}
