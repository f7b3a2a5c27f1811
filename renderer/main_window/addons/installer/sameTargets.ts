import type { InstallTask } from '@common/addons/installTask';
import { fileBaseName } from '@common/text/fileBaseName';

/** Some systems don't tell small letters from capitals. */
const targetOf = ({ targetPath }: InstallTask) => targetPath.toLowerCase();

/** Versions of one add-on begin with the same file; parts of a large one, or those for other systems, don't. */
const versionKeyOf = (task: InstallTask) => {
  const { sourcePath, markerPath, archiveInternalRoot } = task;
  const marker = markerPath.slice(archiveInternalRoot?.length ?? 0).toLowerCase();
  return [sourcePath, targetOf(task), marker].join('\n');
};

/** Several scripts can bring the same one, and none runs without it. */
const isScriptModule = ({ targetPath }: InstallTask) => /FlyWithLua[\\/]Modules$/.test(targetPath);

const withSameKey = (tasks: readonly InstallTask[], keyOf: (task: InstallTask) => string) =>
  new Set([...Map.groupBy(tasks, keyOf).values()].filter(({ length }) => length > 1).flat());

/**
 * What is to be installed until the pilot says otherwise. Of several versions in one archive none:
 * they would be mixed in one folder, and only he knows which he wants.
 */
export function chooseAddons(tasks: readonly InstallTask[]): Set<string> {
  const versions = withSameKey(
    tasks.filter((task) => !isScriptModule(task)),
    versionKeyOf,
  );
  return new Set(tasks.flatMap((task) => (task.isLocked || versions.has(task) ? [] : task.id)));
}

/** Where in the archive those lie that go to one place, and could look the same. By their ids. */
export function findOrigins(tasks: readonly InstallTask[]): Map<string, string> {
  const hasOneSource = new Set(tasks.map(({ sourcePath }) => sourcePath)).size === 1;
  return new Map(
    [...withSameKey(tasks, targetOf)].map((task) => {
      const { id, sourcePath, extractionChain, archiveInternalRoot } = task;
      const steps = [
        hasOneSource ? '' : fileBaseName(sourcePath),
        ...extractionChain.map(({ entryPath }) => entryPath),
        archiveInternalRoot?.replace(/\/$/, ''),
      ];
      return [id, steps.filter(Boolean).join('/')];
    }),
  );
}
