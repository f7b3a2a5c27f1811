/*
 * Turns a plan into the name and text of a file for a chosen simulator or add-on. The name comes
 * from what the pilot typed or from the airports, and the export target's entry completes or
 * replaces it. For the text, the plan is first reshaped, either without the fixes that X-Plane
 * loads with its procedures or with the whole route, and then passed to the writer for that
 * format. Nothing is saved here.
 */
import { EXPORT_TARGETS, type ExportFormat, getExportTarget } from '@common/plan/exportTargets';
import type { FmsPlan } from '@common/plan/fmsPlan';
import type { ExportPlanErrorCode } from '@common/plan/planFiles';
import { writeFms1100 } from '@common/plan/writeFms';
import type { ResolvedProcedures } from '../planBuilderState';
import { planForRouteExport, planForXPlaneExport } from './plansForExport';
import { writeGarminFpn } from './writeGarminFpn';
import { writeRouteString } from './writeRouteString';

export { EXPORT_TARGETS };

/** A plan that could not be saved, with the back end's reason. */
export class PlanExportError extends Error {
  /**
   * Without this the error would call itself "Error" in logs.
   */
  override name = 'PlanExportError';
  readonly code: ExportPlanErrorCode;

  constructor(message: string, code: ExportPlanErrorCode) {
    super(message);
    this.code = code;
  }
}

/** A typed file name without what a file's name can't have. */
export const sanitizeExportName = (name: string): string =>
  name.toUpperCase().replace(/[^A-Z0-9_-]/g, '');

/** "EDDBLEMD". */
export const planFileBaseName = (departure: string, arrival: string, suffix = ''): string =>
  [departure, arrival].map((icao) => icao.toUpperCase().replace(/[^A-Z0-9]/g, '')).join('') +
  suffix;

/**
 * A target with a fixed name ignores the base name. Otherwise MYPLAN-1 with the name end FF and
 * the extension .fms gives MYPLAN-1FF.fms.
 */
export function exportFileName(format: ExportFormat, baseName: string): string {
  const { file } = getExportTarget(format);
  return 'name' in file ? file.name : baseName + (file.nameEnd ?? '') + file.extension;
}

interface ExportInput {
  plan: FmsPlan;
  procedures: ResolvedProcedures;
  /**
   * Only flightfactorA320 writes it; null leaves the level off the line.
   */
  cruiseAltitudeFt: number | null;
  /** The planned airports' codes name the file when the pilot doesn't. */
  typedName?: string;
}

/** The file that holds a plan in one of the formats. */
export function renderExport(
  format: ExportFormat,
  { plan, procedures, cruiseAltitudeFt, typedName = '' }: ExportInput,
): { filename: string; content: string } {
  // This needs || and not ??, since a name of blanks is cleaned to an empty string, not to
  // undefined.
  const baseName =
    sanitizeExportName(typedName) || planFileBaseName(plan.departure.icao, plan.arrival.icao);
  const route = planForRouteExport(plan, procedures);
  // Functions, so that only the chosen format is written; the Record type demands one for each
  // format.
  const write: Record<ExportFormat, () => string> = {
    xplane: () => writeFms1100(planForXPlaneExport(plan, procedures)),
    flightfactorBoeing: () => writeFms1100(route, false),
    flightfactorA320: () => {
      const options = { departureRunway: true, flightLevelFt: cruiseAltitudeFt } as const;
      return `RTE ${baseName} ${writeRouteString(route, { procedures: 'named', ...options })}\n`;
    },
    rotate: () => `${writeRouteString(route, { procedures: 'generic' })}\n`,
    jardesign: () => `${writeRouteString(route, { procedures: 'generic' })}\n`,
    ixeg: () => `${writeRouteString(route, { procedures: 'generic' })}\n`,
    garminGtn: () => `${writeGarminFpn(route)}\n`,
  };
  return { filename: exportFileName(format, baseName), content: write[format]() };
}
