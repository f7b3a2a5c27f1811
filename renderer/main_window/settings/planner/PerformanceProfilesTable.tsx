/*
 * Lists one row of cruise figures per aircraft type, merged from the built-in profiles and the
 * pilot's own, with the own one winning. The table keeps two pieces of state, the profile being
 * edited and the type being removed, and each opens its dialog while it isn't null. The removal
 * goes to the performance store, and the table follows because it reads its profiles from there.
 * Deleting an own profile thus either drops the row or brings the built-in figures back.
 */
import { PerformanceProfileDialog } from '@app/planner/fuel/PerformanceProfileDialog';
import type { ProfileEditorTarget } from '@app/planner/fuel/profileEditor/profileForm';
import {
  BUILTIN_PERFORMANCE_BY_TYPE,
  builtinPerformance,
} from '@app/planner/performance/performanceProfile';
import { useAircraftPerformanceStore } from '@app/planner/performance/useAircraftPerformanceStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { ConfirmDialog } from '@app/ui/ConfirmDialog';
import { IconButton } from '@app/ui/IconButton';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { Table, TableBody, TableCell, TableHead, TableHeader, TableRow } from '@app/ui/Table';
import { formatGrouped } from '@app/units/formatNumber';
import { useUnits } from '@app/units/useUnits';
import { Pencil, Plus, Trash2, Undo2 } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

/**
 * What the editor is given when a profile is added and not opened from a row.
 */
const NEW_PROFILE: ProfileEditorTarget = { aircraftType: '', name: '', usableFuelLbs: null };

/** The aircraft that the planner has figures for: the pilot's own, and for other types built-in ones. */
export function PerformanceProfilesTable() {
  const { t } = useTranslation();
  const units = useUnits();
  // These only name the units in the column headings; the numbers in the cells are converted by
  // useUnits.
  const { speed, weight } = useSettingsStore((state) => state.map.units);
  const own = useAircraftPerformanceStore((state) => state.profiles);
  // Null keeps the editor closed. A row passes its type and name, the button above the table
  // passes NEW_PROFILE.
  const [edited, setEdited] = useState<ProfileEditorTarget | null>(null);
  // Holds the type while the question is open. Nothing is removed until it is confirmed.
  const [removed, setRemoved] = useState<string | null>(null);
  // A type found in both sources appears once: built-in A and B with own B and C give A, B, C. The
  // spread makes a new array, so sorting it in place leaves the store and the map untouched.
  const types = [...new Set([...BUILTIN_PERFORMANCE_BY_TYPE.keys(), ...Object.keys(own)])].sort();
  return (
    <SettingGroup
      title={t('settings.planner.profiles.heading')}
      description={t('settings.planner.profiles.description')}
      count={types.length}
      action={
        <Button variant="outline" size="xs" onClick={() => setEdited(NEW_PROFILE)}>
          <Plus />
          {t('settings.planner.profiles.add')}
        </Button>
      }
    >
      <div className="rounded-md border px-3">
        <Table>
          <TableHeader>
            <tr>
              <TableHead>{t('profileEditor.type')}</TableHead>
              <TableHead className="@max-[36rem]/dialog:hidden">
                {t('profileEditor.name')}
              </TableHead>
              <TableHead className="text-right lg:whitespace-nowrap">
                {t('settings.planner.profiles.cruiseSpeed', { unit: t(`units.${speed}`) })}
              </TableHead>
              <TableHead className="text-right lg:whitespace-nowrap">
                {t('settings.planner.profiles.cruiseFlow', { unit: t(`units.${weight}`) })}
              </TableHead>
              <TableHead />
            </tr>
          </TableHeader>
          <TableBody>
            {types.map((type) => {
              // Undefined if the pilot has no profile for the type; the row then uses the built-in
              // one and offers no button to remove it.
              const ownProfile = own[type]?.profile;
              const profile = ownProfile ?? builtinPerformance(type)?.profile;
              // A type that neither source has figures for gets no row.
              if (!profile) return null;
              const { name, cruise } = profile;
              // True only if both sources have the type. Such a row is marked as edited and offers
              // the way back to the built-in figures; an own profile without a built-in one is
              // offered for deletion.
              const isReplaced = ownProfile !== undefined && builtinPerformance(type) !== null;
              return (
                <TableRow key={type}>
                  <TableCell className="identifier font-semibold">{type}</TableCell>
                  <TableCell className="w-full max-w-0 truncate @max-[36rem]/dialog:hidden">
                    {name}
                    {isReplaced && (
                      <span className="ml-2 text-xs text-muted-foreground">
                        {t('settings.planner.profiles.edited')}
                      </span>
                    )}
                  </TableCell>
                  <TableCell className="text-right whitespace-nowrap">
                    {Math.round(units.speedF(cruise.speedKt))}
                  </TableCell>
                  <TableCell className="text-right whitespace-nowrap">
                    {formatGrouped(units.weightF(cruise.fuelFlowLbsPerHour))}
                  </TableCell>
                  <TableCell>
                    <span className="flex w-14">
                      <IconButton
                        size="icon-xs"
                        label={t('common.edit')}
                        onClick={() => setEdited({ aircraftType: type, name, usableFuelLbs: null })}
                      >
                        <Pencil />
                      </IconButton>
                      {ownProfile && (
                        <IconButton
                          size="icon-xs"
                          label={t(isReplaced ? 'profileEditor.useBuiltin' : 'common.delete')}
                          onClick={() => setRemoved(type)}
                        >
                          {isReplaced ? <Undo2 /> : <Trash2 />}
                        </IconButton>
                      )}
                    </span>
                  </TableCell>
                </TableRow>
              );
            })}
          </TableBody>
        </Table>
      </div>
      <PerformanceProfileDialog target={edited} onClose={() => setEdited(null)} />
      <ConfirmRemoval type={removed} onClose={() => setRemoved(null)} />
    </SettingGroup>
  );
}

/**
 * Asks before an own profile goes. The dialog is open while a type is given, but texts and action
 * follow the remembered type.
 */
function ConfirmRemoval({ type, onClose }: { type: string | null; onClose: () => void }) {
  const { t } = useTranslation();
  const remove = useAircraftPerformanceStore((state) => state.removeProfile);
  // The question stays as it is while it vanishes.
  const [shown, setShown] = useState(type ?? '');
  // Setting state while rendering makes React render again at once with the new value, and the
  // comparison ends that after one round. When the type goes from C172 to null, the condition
  // fails and the text still says C172 while the dialog closes.
  if (type && type !== shown) setShown(type);
  // Asked of the remembered type, not the prop, which is null during closing; otherwise the
  // wording would switch as the dialog fades.
  const hasBuiltin = builtinPerformance(shown) !== null;
  return (
    <ConfirmDialog
      isOpen={type !== null}
      title={t('settings.planner.profiles.deleteTitle')}
      hint={t(
        hasBuiltin
          ? 'settings.planner.profiles.deleteBackToBuiltin'
          : 'settings.planner.profiles.deleteGone',
        { type: shown },
      )}
      action={hasBuiltin ? t('profileEditor.useBuiltin') : undefined}
      onClose={onClose}
      onConfirm={() => remove(shown)}
    />
  );
}
