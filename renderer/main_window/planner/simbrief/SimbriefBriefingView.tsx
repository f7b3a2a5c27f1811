/*
 * Shows one briefing as a summary, a tab area that takes the remaining height, and a footer with
 * the actions. The briefing arrives as a prop and goes on unchanged to the summary, the tabs and
 * the send menu. Its weight unit is settled once here and handed to the parts that take one. The
 * address of the PDF is put together from the briefing's file list and decides whether its button
 * can be pressed.
 */
import { Button } from '@app/ui/Button';
import { DialogClose } from '@app/ui/Dialog';
import { openLink } from '@app/ui/openLink';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Tabs, TabsContent, TabsList, TabsTrigger } from '@app/ui/Tabs';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { FileText } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { SimbriefFuelWeightsTab } from './fuel/SimbriefFuelWeightsTab';
import { SimbriefPerformanceTab } from './performance/SimbriefPerformanceTab';
import { SimbriefRouteTab } from './route/SimbriefRouteTab';
import { SimbriefSendToFms } from './SimbriefSendToFms';
import { SimbriefSummary } from './SimbriefSummary';
import { SimbriefWeather } from './weather/SimbriefWeather';

interface SimbriefBriefingViewProps {
  ofp: SimbriefOfp;
  /** A newer one is on its way. */
  isFetching: boolean;
}

/** A briefing: its summary, four tabs and what can be done with it. */
export function SimbriefBriefingView({ ofp, isFetching }: SimbriefBriefingViewProps) {
  const { t } = useTranslation();
  // The summary, the route tab and the fuel tab get this same value, so they can't fall back to
  // different units. Only null and undefined become 'lbs'; an empty string would pass through.
  const ofpUnit = ofp.params.units ?? 'lbs';
  // Null disables the button below. The click handler tests it again, which also narrows the type
  // to a string for openLink.
  const pdf = pdfAddress(ofp);
  // The gutter is part of the margin.
  const scrolling = 'flex-1 [scrollbar-gutter:stable] *:pr-2';
  // The min-h-0 classes let the tab area shrink below the height of its content. Without them a
  // long tab would push the footer out of the dialog instead of scrolling.
  return (
    <>
      <SimbriefSummary ofp={ofp} ofpUnit={ofpUnit} isFetching={isFetching} />
      <Tabs defaultValue="route" className="flex min-h-0 flex-1 flex-col">
        <TabsList variant="line" className="shrink-0 px-2">
          <TabsTrigger value="route">{t('simbriefDialog.tabs.route')}</TabsTrigger>
          <TabsTrigger value="fuel">{t('simbriefDialog.tabs.fuelWeights')}</TabsTrigger>
          <TabsTrigger value="performance">{t('simbriefDialog.tabs.performance')}</TabsTrigger>
          <TabsTrigger value="weather">{t('simbriefDialog.tabs.weather')}</TabsTrigger>
        </TabsList>
        <TabsContent value="route" className="flex min-h-0 flex-1 flex-col">
          <SimbriefRouteTab ofp={ofp} ofpUnit={ofpUnit} />
        </TabsContent>
        <TabsContent value="fuel" asChild>
          <ScrollArea className={scrolling}>
            <SimbriefFuelWeightsTab ofp={ofp} ofpUnit={ofpUnit} />
          </ScrollArea>
        </TabsContent>
        <TabsContent value="performance" asChild>
          <ScrollArea className={scrolling}>
            <SimbriefPerformanceTab ofp={ofp} />
          </ScrollArea>
        </TabsContent>
        <TabsContent value="weather" asChild>
          <ScrollArea className={scrolling}>
            <SimbriefWeather ofp={ofp} />
          </ScrollArea>
        </TabsContent>
      </Tabs>
      <footer className="flex shrink-0 items-center gap-2 border-t px-4 py-2">
        <Button
          variant="outline"
          size="sm"
          disabled={!pdf}
          onClick={() => pdf && void openLink(pdf)}
        >
          <FileText />
          {t('simbriefDialog.actions.openPdf')}
        </Button>
        <SimbriefSendToFms ofp={ofp} />
        <DialogClose asChild>
          <Button variant="secondary" size="sm" className="ml-auto">
            {t('common.close')}
          </Button>
        </DialogClose>
      </footer>
    </>
  );
}

/**
 * Joins directory and link with no separator, so one of them has to bring the slash: 'a/' and
 * 'b.pdf' give 'a/b.pdf'. Without a directory the link stands alone, and a missing or empty link
 * gives null.
 */
function pdfAddress({ files }: SimbriefOfp): string | null {
  const link = files?.pdf?.link;
  return link ? `${files.directory ?? ''}${link}` : null;
}
