import type { PathValidation } from '@common/xplane/installation';
import type { TFunction } from 'i18next';

/** Why a folder is no X-Plane, in the language on the screen. */
export const folderProblems = ({ errors }: Pick<PathValidation, 'errors'>, t: TFunction): string =>
  errors.map((error) => folderProblem(error, t)).join(', ');

/** The back end names what is missing after a colon. */
function folderProblem(error: string, t: TFunction): string {
  const [problem, path = ''] = error.split(': ');
  switch (problem) {
    case 'Path does not exist':
      return t('setup.folderGone');
    case 'Missing required directory':
      return t('setup.folderLacksFolder', { path });
    case 'Missing data file':
      return t('setup.folderLacksFile', { path });
    default:
      return error;
  }
}
