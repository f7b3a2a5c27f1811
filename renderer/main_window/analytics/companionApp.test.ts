/*
 * Checks that the last part of a path alone decides: a folder called Navigraph does not make
 * `tool.exe` 'navigraph', and `myswift` is not 'swift'.
 */
import { expect, test } from 'vitest';
import { classifyCompanionApp } from './companionApp';

test.each([
  ['C:\\Programs\\LittleNavmap.exe', 'little_navmap'],
  ['/opt/little_navmap/Little Navmap.AppImage', 'little_navmap'],
  ['/opt/swiftcore', 'swift'],
  ['/opt/myswift', 'other'],
  ['C:\\XPME\\XplaneMapEnhancement.exe', 'xpme'],
  ['/Applications/VATSpy.app/', 'vatspy'],
  ['C:\\Navigraph\\tool.exe', 'other'],
])('%s is %s', (path, program) => {
  expect(classifyCompanionApp(path)).toBe(program);
});
