/*
 * Shows the clock as two buttons side by side. The first shows the time and switches between Zulu
 * and local; the second shows whether the time comes from the simulator or the system, and
 * switches the wish to follow the simulator. Both write to the settings store, and the time itself
 * comes from useSimClock. Most of the code picks the texts for what is shown now and for what a
 * click would do.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { formatClockTime } from '@app/time/formatClockTime';
import { useSimClock } from '@app/time/useSimClock';
import { Button, type ButtonProps } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { Clock } from 'lucide-react';
import { useTranslation } from 'react-i18next';

/** The time by which the program shows sun and light: Zulu or local, the simulator's or the system's. */
export function ClockButton() {
  const { t } = useTranslation();
  const { timeMs, source, isStale } = useSimClock();
  const mode = useSettingsStore((state) => state.appearance.clockMode);
  const setClockMode = useSettingsStore((state) => state.setClockMode);
  // This is what the user asked for, while source tells what is in use. They differ when the
  // simulator is to be followed but its time isn't there; the badge then reads as system time and
  // has a dashed border.
  const followSimTime = useSettingsStore((state) => state.graphics.followSimTime);
  const updateGraphicsSettings = useSettingsStore((state) => state.updateGraphicsSettings);

  const isZulu = mode === 'zulu';
  const isSim = source === 'sim';
  // The text is taken to end in a separator and two digits for the seconds, since the name for
  // screen readers cuts off the last three characters: 14:05:09 becomes 14:05.
  const time = formatClockTime(timeMs, mode);
  // Screen readers speak whenever the name of what has the focus changes: not each second.
  const minutes = time.slice(0, -3);
  // Staleness is checked first, so a silent source is reported as such whichever source it is.
  const sourceText = isStale
    ? t('toolbar.clock.sourceSilent')
    : t(isSim ? 'toolbar.clock.sourceSim' : 'toolbar.clock.sourceSystem');
  const modeText = t(isZulu ? 'toolbar.clock.zulu' : 'toolbar.clock.local');
  const switchMode = t(isZulu ? 'toolbar.clock.switchToLocal' : 'toolbar.clock.switchToZulu');
  // There are three cases. Following with the simulator's time in use offers the system's;
  // following without it says that the simulator isn't connected; not following offers the
  // simulator.
  const switchSource = followSimTime
    ? t(isSim ? 'toolbar.clock.switchToSystem' : 'toolbar.clock.simNotConnected')
    : t('toolbar.clock.switchToSim');

  // The time on the first button includes the seconds, but its aria-label has just the minutes.
  // The second button flips followSimTime and not the source, so a click while the simulator is
  // missing gives up the wish to follow it.
  return (
    <div className="flex items-center">
      <HintedButton
        hint={sourceText + t('common.comma') + modeText}
        detail={switchMode}
        aria-label={`${minutes} ${modeText}. ${switchMode}`}
        className="gap-1 px-2 text-foreground"
        onClick={() => setClockMode(isZulu ? 'local' : 'zulu')}
      >
        <Clock className="mr-0.5 hidden text-muted-foreground @min-[76rem]:block" />
        <span className={cn(isStale && 'opacity-50')}>{time}</span>
        <span className="w-2 text-muted-foreground">
          {t(isZulu ? 'toolbar.clock.zuluSuffix' : 'toolbar.clock.localSuffix')}
        </span>
      </HintedButton>
      <HintedButton
        hint={sourceText}
        detail={switchSource}
        aria-label={`${sourceText}. ${t('toolbar.clock.toggleSource')}`}
        className="px-1"
        onClick={() => updateGraphicsSettings({ followSimTime: !followSimTime })}
      >
        <span
          className={cn(
            'w-8 rounded-sm border py-px text-center text-2xs',
            isSim && 'border-primary/50 bg-primary/15 text-primary',
            isStale && 'border-warning/50 bg-warning/15 text-warning',
            followSimTime && !isSim && 'border-dashed',
          )}
        >
          {t(isSim ? 'toolbar.clock.badgeSim' : 'toolbar.clock.badgeSystem')}
        </span>
      </HintedButton>
    </div>
  );
}

interface HintedButtonProps extends ButtonProps {
  hint: string;
  detail: string;
}

/** A button whose tooltip says what is shown, and below it what a click does. */
function HintedButton({ hint, detail, ...props }: HintedButtonProps) {
  // The hint and the detail are taken out for the tooltip and don't reach the button. The
  // remaining props are spread last, so a caller can replace the variant or the size.
  return (
    <Tooltip>
      <TooltipTrigger asChild>
        <Button variant="ghost" size="sm" {...props} />
      </TooltipTrigger>
      <TooltipContent side="bottom" sideOffset={8}>
        <p className="font-medium">{hint}</p>
        <p className="opacity-75">{detail}</p>
      </TooltipContent>
    </Tooltip>
  );
}
