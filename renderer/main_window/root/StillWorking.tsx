import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';

const PATIENCE_MS = 8000;

/** Says that the load goes on when nothing has been heard of it for a while. */
export function StillWorking({ since }: { since: number }) {
  const { t } = useTranslation();
  const [now, setNow] = useState(since);
  useEffect(() => {
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);

  const silentMs = now - since;
  if (silentMs <= PATIENCE_MS) return null;
  return t('loading.stillWorking', { seconds: Math.floor(silentMs / 1000) });
}
