/*
 * Holds the state of the profile editor and connects it with the store and the files. The form
 * holds the typed texts, and the base keeps the profile they began with, so the two are replaced
 * together on an import. Save and export both read the form through the same helper, which also
 * sets or clears the notice. The store changes only on a save or a removal, and both close the
 * dialog afterwards.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useState } from 'react';
import { builtinPerformance, typeDesignator } from '../../performance/performanceProfile';
import { useAircraftPerformanceStore } from '../../performance/useAircraftPerformanceStore';
import type { ProfileNotice } from './ProfileNotice';
import {
  type ProfileEditorTarget,
  type ProfileForm,
  profileFormFromProfile,
  profileFromForm,
} from './profileForm';
import { useExportPerformanceFile, useImportPerformanceFile } from './usePerformanceFiles';

/** What stands in the editor of one profile, and what its buttons do. */
export function useProfileEditor(target: ProfileEditorTarget, onClose: () => void) {
  const units = useSettingsStore((state) => state.map.units);
  const { profiles, saveProfile, removeProfile } = useAircraftPerformanceStore();
  const fixedType = typeDesignator(target.aircraftType);
  // Looked up on each render, so it follows the store, unlike the base below.
  const own = profiles[fixedType]?.profile ?? null;
  const builtin = builtinPerformance(fixedType)?.profile ?? null;
  // An own profile goes before the built-in one. The initial value counts only on mount, so a
  // later target does not refill the form.
  const [base, setBase] = useState(own ?? builtin);
  const [form, setForm] = useState(() => profileFormFromProfile(base, target, units));
  const [notice, setNotice] = useState<ProfileNotice | null>(null);
  const importFile = useImportPerformanceFile();
  const exportFile = useExportPerformanceFile();

  // Returns null when the form has an error, and leaves the reason in the notice. A good reading
  // clears the old notice.
  const readForm = () => {
    const { profile, error } = profileFromForm(form, units, base);
    setNotice(error ? { kind: 'formError', error } : null);
    return profile;
  };

  return {
    units,
    /** Empty where the pilot names the type. */
    fixedType,
    hasOwn: own !== null,
    hasBuiltin: builtin !== null,
    form,
    notice,
    isImporting: importFile.isPending,
    isExporting: exportFile.isPending,

    // Merges at the top level only, so a change to a stage has to bring the whole stage.
    change: (changes: Partial<ProfileForm>) => setForm((current) => ({ ...current, ...changes })),
    save: () => {
      const profile = readForm();
      if (!profile) return;
      saveProfile(profile);
      onClose();
    },
    removeOwn: () => {
      removeProfile(fixedType);
      onClose();
    },
    importProfile: async () => {
      const result = await importFile.mutateAsync();
      // The pilot picked no file: form and notice stay as they are.
      if (!result) return;
      if ('importError' in result) {
        setNotice({ kind: 'importError', ...result.importError });
        return;
      }
      const { profile, fileName } = result;
      // The edited type wins over the one in the file, so the figures of a B738 file can be saved
      // for a C172. With no fixed type the file names it.
      const imported = fixedType ? { ...profile, aircraftType: fixedType } : profile;
      // Without this, a save would combine the imported figures with the description and reserves
      // of the earlier profile.
      setBase(imported);
      setForm(profileFormFromProfile(imported, target, units));
      setNotice({ kind: 'imported', file: fileName });
    },
    exportProfile: async () => {
      const profile = readForm();
      // Null either because the form has an error, which readForm has already reported, or because
      // the pilot cancelled. Neither needs another notice.
      const written = profile && (await exportFile.mutateAsync(profile));
      if (!written) return;
      setNotice(
        typeof written === 'string'
          ? { kind: 'exported', path: written }
          : { kind: 'exportFailed' },
      );
    },
  };
}
