/*
 * Sums up one analysed log: a badge for how the run ended, the version and graphics, the issues
 * found and the lines around a crash. All of it is derived from the analysis passed in, and
 * nothing is kept here. The state comes from sessionState and picks both the colour and the
 * wording of the first badge. A click on an issue goes back to the caller through onPick.
 */
import { Badge, type BadgeVariant } from '@app/ui/Badge';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { SettingHint } from '@app/ui/settings/SettingHint';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import type { LogIssue, XPlaneLogAnalysis } from './analyzeXPlaneLog';
import type { LogIssueSeverity } from './logIssueRules';

/** As much of a large log is read. */
const SHOWN_MB = 5;

/**
 * The keys are the results of sessionState and also the ends of translation keys, so a new state
 * needs an entry here and a text.
 */
const STATE_COLORS = {
  unknown: 'secondary',
  clean: 'success',
  stopped: 'warning',
  crashed: 'danger',
} as const satisfies Record<string, BadgeVariant>;

const SEVERITY_COLORS: Record<LogIssueSeverity, BadgeVariant> = {
  error: 'danger',
  warning: 'warning',
  info: 'info',
};

/**
 * The order of the checks decides: a log with both a crash line and a shutdown line counts as
 * crashed, and one that isn't X-Plane's is unknown whatever else it holds.
 */
function sessionState({ isXPlaneLog, crashLine, cleanShutdown }: XPlaneLogAnalysis) {
  if (!isXPlaneLog) return 'unknown';
  // A plugin can still crash X-Plane after it has shut down.
  if (crashLine !== null) return 'crashed';
  // A log that just ends has neither line and is "stopped", even though the analysis sets crashed
  // for it.
  return cleanShutdown ? 'clean' : 'stopped';
}

interface LogSessionViewProps {
  /**
   * Must belong to the log that the caller shows, as onPick hands back its issues.
   */
  analysis: XPlaneLogAnalysis;
  /** Of a log that was too large to be read whole. */
  fullSizeMb: number | null;
  toolbar: ReactNode;
  onPick: (issue: LogIssue) => void;
}

/** How the run went, on what, and what was wrong with it. */
export function LogSessionView({ analysis, fullSizeMb, toolbar, onPick }: LogSessionViewProps) {
  const { t } = useTranslation();
  // Unlike crashLine, crashed is also true where the log just ends. The last lines are then
  // offered as context, while the badge says "stopped" and Culprit stays empty.
  const { beta, version, gpu, driver, isXPlaneLog, issues, crashed, context } = analysis;
  const state = sessionState(analysis);
  // What the log didn't tell is null and falls out before the join, so no separator is left over:
  // without a version, the line starts with the graphics card. If all three are missing, the empty
  // string hides the paragraph.
  const facts = [
    version && `${t('settings.logs.session.version')} ${version}`,
    gpu,
    driver && `${t('settings.logs.session.driver')} ${driver}`,
  ]
    .filter(Boolean)
    .join(' · ');
  return (
    <SettingGroup title={t('settings.logs.session.title')} action={toolbar}>
      <div className="flex flex-wrap items-center gap-1.5">
        <Badge variant={STATE_COLORS[state]}>{t(`settings.logs.session.${state}`)}</Badge>
        {beta && <Badge variant="outline">{t('settings.logs.session.beta')}</Badge>}
        {fullSizeMb !== null && (
          <Badge variant="secondary">
            {t('settings.logs.truncatedNotice', { shownMb: SHOWN_MB, totalMb: fullSizeMb })}
          </Badge>
        )}
      </div>
      <Culprit {...analysis} />
      {facts && (
        <p title={facts} className="truncate text-xs text-muted-foreground">
          {facts}
        </p>
      )}
      {isXPlaneLog && issues.length === 0 && (
        <SettingHint>{t('settings.logs.session.noIssues')}</SettingHint>
      )}
      {isXPlaneLog && issues.length > 0 && (
        <div className="flex flex-wrap gap-1.5">
          {issues.map((issue) => (
            <button key={issue.id} type="button" title={issue.line} onClick={() => onPick(issue)}>
              <Badge variant={SEVERITY_COLORS[issue.severity]} className="hover:bg-accent">
                {t(`settings.logs.issues.${issue.id}`)}
                {issue.count > 1 && (
                  <span>{t('settings.logs.session.times', { count: issue.count })}</span>
                )}
              </Badge>
            </button>
          ))}
        </div>
      )}
      {crashed && context.length > 0 && (
        <Collapsible>
          <CollapsibleSectionTrigger>
            {t('settings.logs.session.context', { count: context.length })}
          </CollapsibleSectionTrigger>
          <CollapsibleContent>
            <pre className="max-h-64 overflow-y-auto rounded-md border bg-card p-2 text-2xs whitespace-pre-wrap wrap-anywhere">
              {context.join('\n')}
            </pre>
          </CollapsibleContent>
        </Collapsible>
      )}
    </SettingGroup>
  );
}

/** Says in words what ended the run, where X-Plane noticed. */
function Culprit({ crashLine, crashedPlugin, ranOutOfMemory }: XPlaneLogAnalysis) {
  const { t } = useTranslation();
  // Needs the crash line itself, since the cause is read from there. A blamed plugin comes before
  // a lack of memory where both are known.
  if (crashLine === null) return null;
  return (
    <p className="font-medium">
      {crashedPlugin
        ? t('settings.logs.session.culpritPlugin', { plugin: crashedPlugin })
        : t(
            ranOutOfMemory
              ? 'settings.logs.session.culpritMemory'
              : 'settings.logs.session.culpritUnknown',
          )}
    </p>
  );
}
