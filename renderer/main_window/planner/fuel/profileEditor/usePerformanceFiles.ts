/*
 * Carries profiles between the editor and files through the desktop API. Both mutations turn
 * failures of that API into ordinary results and log them, so callers tell the outcomes apart by
 * value: null for a dialog that was cancelled, an error object for a failure, and the profile or
 * the path for success.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import type { FileWriting } from '@common/plan/planFiles';
import { useMutation } from '@tanstack/react-query';
import { type LnmPerfError, parseLnmPerf, writeLnmPerf } from '../../performance/performanceFile';
import type { AircraftPerformanceProfile } from '../../performance/performanceProfile';

export interface ImportError {
  code: 'tooLarge' | 'readFailed' | 'notLnmperf' | LnmPerfError['error'];
  /** The element of the file that is missing or damaged. */
  field?: string;
}

type PerformanceImport =
  { profile: AircraftPerformanceProfile; fileName: string } | { importError: ImportError };

/** Reads a profile from a file that the pilot picks; null when none was picked. */
export const useImportPerformanceFile = () => useMutation({ mutationFn: importPerformanceFile });

/** Writes a profile to a file that the pilot names. */
export const useExportPerformanceFile = () => useMutation({ mutationFn: exportPerformanceFile });

async function importPerformanceFile(): Promise<PerformanceImport | null> {
  // A rejected call takes the shape of a failed read, so that one branch below handles both.
  const file = await flightPlanAPI.openPerformanceFile().catch((error: unknown) => {
    rendererLogger.flight.warn('Import of a performance file', error);
    return { content: null, fileName: null, error: 'read_failed' };
  });
  if (!file) return null;
  // Compared with null on purpose: an empty file is content as well, and goes on to the parser.
  if (file.content === null) {
    return { importError: { code: file.error === 'too_large' ? 'tooLarge' : 'readFailed' } };
  }
  const reading = parseLnmPerf(file.content);
  if (reading.ok) return { profile: reading.profile, fileName: file.fileName };
  // Renames the parser's error to code and drops ok. What is left, the field if the parser names
  // one, goes along to the notice.
  const { ok, error: code, ...place } = reading;
  return { importError: { code, ...place } };
}

async function exportPerformanceFile(profile: AircraftPerformanceProfile): Promise<FileWriting> {
  try {
    const header = {
      programName: 'Corvane',
      programVersion: await appAPI.getVersion(),
      now: new Date(),
    };
    // The await keeps a rejection inside the try, where it becomes write_failed; a bare return
    // would let it escape. A blank profile name gives way to the type in the suggested file name.
    return await flightPlanAPI.savePerformanceFile({
      fileName: `${profile.name.trim() || profile.aircraftType}.lnmperf`,
      content: writeLnmPerf(profile, header),
    });
  } catch (error) {
    rendererLogger.flight.warn('Export of a performance file', error);
    return { error: 'write_failed' };
  }
}
