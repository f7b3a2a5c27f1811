import { useTranslation } from 'react-i18next';

type BackEndText = (key: string, values?: Record<string, string | number>) => string;

/** Translates what the back end names by key: no checker can know which keys those are. */
export function useBackEndText(): BackEndText {
  return useTranslation().t as unknown as BackEndText;
}
