/*
 * Shows a floating card for the chart in the overlay store, or nothing while there is none.
 * ChartCard gives it a title, a hide button and its place; ChartState fills the lower row with a
 * spinner, an error or the opacity slider, as the store's state demands. Moves go through
 * useFloatingPosition, which gets the position and its setter from the store.
 */
import { useInvalidateFaaChartPdf } from '@app/queries/useFaaCharts';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Panel } from '@app/ui/Panel';
import { raiseFloatingPanel } from '@app/ui/panels/raiseFloatingPanel';
import { Slider } from '@app/ui/Slider';
import { Spinner } from '@app/ui/Spinner';
import { useFloatingPosition } from '@app/ui/useFloatingPosition';
import { X } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { type ChartOverlayRequest, useChartOverlayStore } from './useChartOverlayStore';

/**
 * The place of a card without a position of its own. With the fallbacks of all variables it stands
 * 1 + 0 + 9.75 = 10.75rem above the bottom.
 */
const ABOVE_COMPASS = [
  'absolute left-(--map-profile-left,4.5rem) translate-x-(--map-corner-x) translate-y-(--map-corner-y)',
  'bottom-[calc(var(--map-replay-bottom,1rem)+var(--map-compass-lift,0px)+9.75rem)]',
];

/** The controls of the chart that lies over the map. */
export function ChartOverlayPanel() {
  const chart = useChartOverlayStore((state) => state.chart);
  return chart && <ChartCard chart={chart} />;
}

function ChartCard({ chart }: { chart: ChartOverlayRequest }) {
  const { t } = useTranslation();
  const { cardPosition, setCardPosition, hide } = useChartOverlayStore();
  const card = useFloatingPosition(cardPosition, setCardPosition);
  // Without a position the card is docked in the corner by its classes; with one it is fixed at x
  // and y in the window, and the dock attribute goes.
  const { position } = card;
  return (
    <Panel
      ref={card.stripRef}
      data-map-float=""
      {...(!position && { 'data-map-dock': 'corner' })}
      aria-label={t('chartOverlay.title')}
      className={cn(
        'z-20 w-64 animate-appear cursor-grab select-none active:cursor-grabbing data-raised:z-35',
        position ? 'fixed' : ABOVE_COMPASS,
      )}
      style={position ? { left: position.x, top: position.y } : undefined}
      onMouseDown={card.handleMouseDown}
      onDoubleClick={card.handleDoubleClick}
      onPointerDownCapture={raiseFloatingPanel}
    >
      <header className="flex items-start gap-1 pt-1.5 pr-1 pl-3">
        <div className="min-w-0 flex-1">
          <p className="text-2xs text-muted-foreground">
            {t('chartOverlay.heading', { icao: chart.icao })}
          </p>
          <h2 className="truncate text-sm font-semibold" title={chart.name}>
            {chart.name}
          </h2>
        </div>
        <IconButton size="icon-xs" label={t('chartOverlay.hide')} onClick={hide}>
          <X />
        </IconButton>
      </header>
      <div className="flex min-h-9 items-center gap-3 px-3 pb-1 text-xs">
        <ChartState chart={chart} />
      </div>
    </Panel>
  );
}

function ChartState({ chart }: { chart: ChartOverlayRequest }): ReactNode {
  const { t } = useTranslation();
  const { status, error, opacity, setOpacity, retry } = useChartOverlayStore();
  const fetchAgain = useInvalidateFaaChartPdf();
  // Rounded because 0.29 * 100 comes to slightly less than 29, and the slider moves in whole
  // steps.
  const percent = Math.round(opacity * 100);
  // Asked before the error, so that a new attempt shows the spinner even if an error is still set.
  if (status === 'loading') {
    return (
      <>
        <Spinner />
        {t('chartOverlay.loading')}
      </>
    );
  }
  // The error is part of the translation key, so a new kind of error needs a text of its own. Only
  // 'network' offers another try.
  if (error) {
    return (
      <>
        <p role="alert" className="flex-1 text-destructive">
          {t(`chartOverlay.errors.${error}`)}
        </p>
        {error === 'network' && (
          <Button
            size="xs"
            variant="outline"
            onClick={() => {
              // The store's retry comes first; the promise of fetchAgain is not awaited, so the
              // click is done at once.
              retry();
              void fetchAgain(chart.url);
            }}
          >
            {t('common.retry')}
          </Button>
        )}
      </>
    );
  }
  // The slider counts in percent and the store in shares: 40 is stored as 0.4. It ends at 10, so
  // the chart can't fade out entirely.
  return (
    <>
      <span className="text-muted-foreground">{t('chartOverlay.opacity')}</span>
      <Slider
        aria-label={t('chartOverlay.opacity')}
        min={10}
        max={100}
        step={1}
        value={[percent]}
        onValueChange={([value = percent]) => setOpacity(value / 100)}
        // A press on the slider doesn't drag the card.
        onMouseDown={(event) => event.stopPropagation()}
        onDoubleClick={(event) => event.stopPropagation()}
      />
      <span className="w-9 shrink-0 text-right">{t('chartOverlay.opacityValue', { percent })}</span>
    </>
  );
}
