/*
 * Draws a large button that looks like a drop target and opens a file picker when pressed. It does
 * not handle drops itself: the parent watches the dragging and passes isOver down for the
 * highlight. Picked paths go to onChoose, and a failed pick ends in an error toast.
 */
import { cn } from '@app/ui/cn';
import { showErrorToast } from '@app/ui/showErrorToast';
import { describeInstallError } from '@common/addons/describeInstallError';
import { Upload } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { installErrorText } from './installErrorText';

interface AddonDropZoneProps {
  disabled: boolean;
  /** Files are being dragged over the installer. */
  isOver: boolean;
  /** Takes less room, beside what was dropped before. */
  isSmall: boolean;
  /**
   * Gets the paths as the picker returned them; nothing is filtered or checked here.
   */
  onChoose: (paths: string[]) => void;
}

/** Invites pilots to drop add-ons, and lets them pick some. */
export function AddonDropZone({ disabled, isOver, isSmall, onChoose }: AddonDropZoneProps) {
  const { t } = useTranslation();
  // The picker reports failure through ok and not by throwing, so both outcomes are handled in
  // this one function, and the click handler can drop the promise.
  const browse = async () => {
    const chosen = await addonManagerAPI.installer.browse();
    if (chosen.ok) onChoose(chosen.value);
    else {
      // "as const" keeps the action as that exact string; as a plain string it would be too wide
      // for a fixed set of actions.
      const context = { action: 'addon_install', cause: chosen.error } as const;
      const text = installErrorText(chosen.error.code, describeInstallError(chosen.error));
      showErrorToast('addon_manager', context, text);
    }
  };
  return (
    <button
      type="button"
      disabled={disabled}
      aria-label={t('addonManager.installer.dropZone.ariaLabel')}
      className={cn(
        'flex w-full shrink-0 flex-col items-center justify-center gap-1 rounded-md border border-dashed border-muted-foreground/50 px-6 text-center transition-colors',
        'hover:border-primary hover:bg-primary/6 disabled:opacity-50',
        isSmall ? 'py-4' : 'min-h-56 flex-1',
        isOver && 'border-solid border-primary bg-primary/12',
      )}
      onClick={() => void browse()}
    >
      {!isSmall && <Upload aria-hidden className="mb-3 size-7 text-primary" strokeWidth={1.5} />}
      <span className="text-base font-semibold">{t('addonManager.installer.dropZone.title')}</span>
      <span className="text-muted-foreground">{t('addonManager.installer.dropZone.subtitle')}</span>
      <span className="text-primary">{t('addonManager.installer.dropZone.browse')}</span>
    </button>
  );
}
