/*
 * Wraps the Gateway's install and remove mutations for one airport in toasts, error texts and the
 * question about a conflicting pack. A first install runs without force; a conflict puts the other
 * pack's name into conflictPack, and the caller then either installs again with force or calls
 * dropConflict. Failures of the mutations are caught in here, so callers need not handle a
 * rejection.
 */
import {
  GatewayActionError,
  useGatewayInstall,
  useGatewayRemove,
  useIsGatewayChanging,
} from '@app/airport/gateway/useGateway';
import { showErrorToast } from '@app/ui/showErrorToast';
import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

const ERROR_TEXTS = {
  DOWNLOAD_FAILED: 'airportInfo.gateway.errors.DOWNLOAD_FAILED',
  BAD_PACKAGE: 'airportInfo.gateway.errors.BAD_PACKAGE',
  INSTALL_FAILED: 'airportInfo.gateway.errors.INSTALL_FAILED',
  NOT_INSTALLED: 'airportInfo.gateway.errors.NOT_INSTALLED',
  INVALID_INPUT: 'airportInfo.gateway.errors.INVALID_INPUT',
  XPLANE_AWAY: 'setup.missing',
} as const;

/**
 * Codes without an entry fall back to INSTALL_FAILED. CONFLICT is handled apart, because its text
 * needs the airport.
 */
const isTold = (code: string): code is keyof typeof ERROR_TEXTS => code in ERROR_TEXTS;

/** Installs and removes the Gateway's scenery of an airport, and tells how it went. */
export function useGatewayActions(icao: string) {
  const { t } = useTranslation();
  const installation = useGatewayInstall(icao);
  const removal = useGatewayRemove(icao);
  /** The pack that has the airport already: whether to install nevertheless is for the pilot to say. */
  const [conflictPack, setConflictPack] = useState<string | null>(null);
  // A ref and not state, because install reads it after its await, when a value captured at render
  // would be out of date.
  const isShown = useRef(false);
  useEffect(() => {
    // Set in the effect because Strict Mode runs the cleanup and then the effect again in
    // development; otherwise it would stay false there.
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  const showFailure = (action: 'gateway_install' | 'gateway_remove', error: unknown) => {
    // An error of any other class counts as INSTALL_FAILED, for a removal too.
    const code = error instanceof GatewayActionError ? error.error.code : 'INSTALL_FAILED';
    // By now the pilot looks at something else, and can't be asked here.
    const text =
      code === 'CONFLICT'
        ? t('airportInfo.gateway.conflictTitle', { icao })
        : t(ERROR_TEXTS[isTold(code) ? code : 'INSTALL_FAILED']);
    showErrorToast('addon_manager', { action, cause: code }, text);
  };

  return {
    isInstalling: useIsGatewayChanging(icao, 'install'),
    isRemoving: useIsGatewayChanging(icao, 'remove'),
    conflictPack,
    dropConflict: () => setConflictPack(null),

    async install(sceneryId: number, force = false): Promise<void> {
      // Closes the dialog of an earlier attempt before the new one starts.
      setConflictPack(null);
      try {
        await installation.mutateAsync({ sceneryId, force });
        toast.success(t('airportInfo.gateway.installed', { icao }), {
          description: t('airportInfo.gateway.restartHint'),
        });
      } catch (error) {
        const conflict = error instanceof GatewayActionError && error.error.code === 'CONFLICT';
        // State set after unmounting would show nothing, so the question is asked only while the
        // component is mounted; otherwise a toast tells of the conflict.
        if (conflict && isShown.current) setConflictPack(error.error.pack);
        else showFailure('gateway_install', error);
      }
    },

    async remove(): Promise<void> {
      try {
        await removal.mutateAsync();
        toast.success(t('airportInfo.gateway.removed', { icao }));
      } catch (error) {
        showFailure('gateway_remove', error);
      }
    },
  };
}
