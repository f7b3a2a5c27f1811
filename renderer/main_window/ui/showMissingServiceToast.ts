import { toast } from 'sonner';

const DURATION_MS = 10_000;

/** Tells that an outside service fails, unless the banner says that the computer is offline. */
export function showMissingServiceToast(service: string, message: string): void {
  if (navigator.onLine) toast.warning(message, { id: service, duration: DURATION_MS });
}
