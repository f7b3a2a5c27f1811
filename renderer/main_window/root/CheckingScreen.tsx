import { Spinner } from '@app/ui/Spinner';
import { AfterAMoment } from './AfterAMoment';
import { OverGlobe } from './OverGlobe';

/** Stands for the moment in which the program finds out what comes next. */
export function CheckingScreen() {
  return (
    <OverGlobe className="flex items-center justify-center">
      <AfterAMoment>
        <Spinner className="size-6 text-muted-foreground" />
      </AfterAMoment>
    </OverGlobe>
  );
}
