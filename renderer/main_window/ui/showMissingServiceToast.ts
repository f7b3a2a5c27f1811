import { toast } from 'sonner';

const DURATION_MS = 10_000;

/** Tells that an outside service fails, unless the banner says that the computer is offline. */
export function showMissingServiceToast(service: string, message: string): void {
  if (!navigator.onLine) return;
  // An earlier message about the service may have had its own small print.
  toast.warning(message, { id: service, description: undefined, duration: DURATION_MS });
}
