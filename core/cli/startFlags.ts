import type { CliFlags } from '@common/app/cliFlags';

/** Those of the flags that only a start of the program heeds: a running one can't take them over. */
export const startFlags = ({ resetCache, xpArgs }: CliFlags): string[] => [
  ...(resetCache ? ['--reset-cache'] : []),
  ...(xpArgs.length > 0 ? ['--xp-arg'] : []),
];
