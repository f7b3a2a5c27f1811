import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { PanelHeader } from '@app/ui/Panel';
import { FilePlus2, Maximize2, Minimize2, PanelLeftClose, PencilRuler, Undo2 } from 'lucide-react';
import { flushSync } from 'react-dom';
import { useTranslation } from 'react-i18next';
import { focusMissingEnd } from '../ends/endPickers';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { CopyLinkButton } from './CopyLinkButton';

interface BuilderHeaderProps {
  /** The cycle of the pilot's own navigation data. */
  navCycle: string | null;
}

/** What can be done with the plan as a whole, and with the panel. */
export function BuilderHeader({ navCycle }: BuilderHeaderProps) {
  const { t } = useTranslation();
  const isHalf = usePlanBuilderStore((state) => state.panel === 'half');
  const setPanel = usePlanBuilderStore((state) => state.setPanel);
  const close = usePlanBuilderStore((state) => state.close);

  return (
    <PanelHeader
      title={
        <span className="flex items-center gap-2">
          <PencilRuler
            aria-hidden
            className="size-4 shrink-0 text-muted-foreground max-sm:hidden"
          />
          {t('planBuilder.title')}
        </span>
      }
      onClose={close}
    >
      <CopyLinkButton navCycle={navCycle} />
      <NewPlanButton />
      <IconButton
        size="icon-xs"
        label={t(isHalf ? 'planBuilder.fullHeight' : 'planBuilder.halfHeight')}
        onClick={() => setPanel(isHalf ? 'full' : 'half')}
      >
        {isHalf ? <Maximize2 /> : <Minimize2 />}
      </IconButton>
      <IconButton size="icon-xs" label={t('planBuilder.collapse')} onClick={() => setPanel('rail')}>
        <PanelLeftClose />
      </IconButton>
    </PanelHeader>
  );
}

/** Clears the plan, and right afterwards brings it back. */
function NewPlanButton() {
  const { t } = useTranslation();
  const undoDraft = usePlanBuilderStore((state) => state.undoDraft);
  const isEmpty = usePlanBuilderStore(
    ({ departure, arrival, routeText }) => !departure && !arrival && routeText === '',
  );
  const reset = usePlanBuilderStore((state) => state.reset);
  const setPanel = usePlanBuilderStore((state) => state.setPanel);
  const restoreDraft = usePlanBuilderStore((state) => state.restoreDraft);
  const Icon = undoDraft ? Undo2 : FilePlus2;
  const label = t(undoDraft ? 'common.undo' : 'planBuilder.newPlan');

  return (
    <Button
      variant="ghost"
      size="xs"
      // As wide with either text, so that its neighbours stay where they are.
      className={cn('sm:w-23', undoDraft && 'bg-primary/15 text-primary')}
      aria-label={label}
      disabled={!undoDraft && isEmpty}
      onClick={({ detail }) => {
        // The second half of a double click would take the first one back.
        if (detail > 1) return;
        if (undoDraft) {
          restoreDraft(undoDraft);
        } else {
          // The compact view has no fields for the next airports.
          flushSync(() => {
            reset();
            setPanel('full');
          });
          focusMissingEnd();
        }
      }}
    >
      <Icon className="size-3.5" />
      <span className="max-sm:hidden">{label}</span>
    </Button>
  );
}
