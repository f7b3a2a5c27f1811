import { createTestLogger } from '@core/logging/testLogger';
import { expect, test } from 'vitest';
import { registerFmsFileAssociation } from './fmsFileAssociation';

test('an entry that can not be written does not keep back the others', async () => {
  const logger = createTestLogger();
  const commands: string[][] = [];
  await registerFmsFileAssociation({
    execPath: 'C:\\Corvane\\Corvane.exe',
    logger,
    async run(program, args) {
      if (args[1]?.endsWith('DefaultIcon')) throw new Error('Access is denied.');
      commands.push([program, ...args]);
    },
  });
  expect(logger.lines).toEqual([
    '[warn] reg add HKCU\\Software\\Classes\\Corvane.FlightPlan\\DefaultIcon failed: Access is denied.',
  ]);
  expect(commands).toHaveLength(3);
  expect(commands[1]).toEqual([
    ...['reg', 'add', 'HKCU\\Software\\Classes\\Corvane.FlightPlan\\shell\\open\\command', '/ve'],
    ...['/t', 'REG_SZ', '/d', '"C:\\Corvane\\Corvane.exe" "%1"', '/f'],
  ]);
});
