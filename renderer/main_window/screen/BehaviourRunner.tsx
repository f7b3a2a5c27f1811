import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import type { SectionFailureProps } from '@app/ui/SectionFailure';
import { showErrorToast } from '@app/ui/showErrorToast';
import { useEffect, useEffectEvent } from 'react';
import { useTranslation } from 'react-i18next';
import { MAP_BEHAVIOURS } from './mapBehaviours';

interface BehaviourRunnerProps {
  behaviours?: Record<string, () => void>;
}

/** Each runs alone: a change in one does not run the others, nor does a fault in one end them. */
export function BehaviourRunner({ behaviours = MAP_BEHAVIOURS }: BehaviourRunnerProps) {
  return Object.entries(behaviours).map(([hookName, useBehaviour]) => (
    <ErrorBoundary key={hookName} name={hookName.replace('use', '')} Failure={BehaviourFailure}>
      <Behaviour useBehaviour={useBehaviour} />
    </ErrorBoundary>
  ));
}

function Behaviour({ useBehaviour }: { useBehaviour: () => void }) {
  useBehaviour();
  return null;
}

/** A behaviour has no place on the screen in which its failure could stand. */
function BehaviourFailure({ name, onRetry }: SectionFailureProps) {
  const { t } = useTranslation();
  const tell = useEffectEvent(() =>
    showErrorToast(
      'screen',
      { action: 'draw_section' },
      t('errorBoundary.sectionFailed', { name }),
      {
        id: name,
        duration: Number.POSITIVE_INFINITY,
        action: { label: t('errorBoundary.retry'), onClick: onRetry },
      },
    ),
  );
  useEffect(() => void tell(), []);
  return null;
}
