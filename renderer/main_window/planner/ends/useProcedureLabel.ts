import type { Procedure } from '@common/nav/procedures';
import { useCallback } from 'react';
import { useTranslation } from 'react-i18next';

type ProcedureFlag = 'obstacle' | 'copter' | 'rnav';

/** What sets a procedure apart, as keys of the `procedures` texts. */
export function procedureFlags({ obstacle, helicopter, rnav }: Procedure): ProcedureFlag[] {
  const flags: [ProcedureFlag, boolean | undefined][] = [
    ['obstacle', obstacle],
    ['copter', helicopter],
    ['rnav', rnav],
  ];
  return flags.filter(([, isSet]) => isSet).map(([flag]) => flag);
}

/** Names a SID or STAR together with its flags. */
export function useProcedureLabel(): (procedure: Procedure) => string {
  const { t } = useTranslation();
  return useCallback(
    (procedure) =>
      [
        procedure.name,
        ...procedureFlags(procedure).map((flag) => `(${t(`procedures.${flag}`)})`),
      ].join(' '),
    [t],
  );
}
