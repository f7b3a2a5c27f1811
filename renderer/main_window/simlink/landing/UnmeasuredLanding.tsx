import { useTranslation } from 'react-i18next';

/** Stands where the figures of a landing would, of which nobody saw the touchdown. */
export function UnmeasuredLanding() {
  const { t } = useTranslation();
  return (
    <>
      <p className="text-sm font-semibold">{t('landing.unmeasured')}</p>
      <p className="text-xs text-muted-foreground">{t('landing.unmeasuredHint')}</p>
    </>
  );
}
