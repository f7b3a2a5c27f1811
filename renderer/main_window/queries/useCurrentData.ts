import type { UseQueryResult } from '@tanstack/react-query';
import { useEffect, useState } from 'react';

/** The last answer of a query that is asked again and again, for as long as it can pass for live. */
export function useCurrentData<Data>(
  { data, dataUpdatedAt }: Pick<UseQueryResult<Data>, 'data' | 'dataUpdatedAt'>,
  maxAgeMs: number,
): Data | undefined {
  const [outdated, setOutdated] = useState<number | null>(null);
  useEffect(() => {
    const end = () => setOutdated(dataUpdatedAt);
    const timer = setTimeout(end, Math.max(0, dataUpdatedAt + maxAgeMs - Date.now()));
    return () => clearTimeout(timer);
  }, [dataUpdatedAt, maxAgeMs]);
  return outdated === dataUpdatedAt ? undefined : data;
}
