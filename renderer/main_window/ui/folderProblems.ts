import { FOLDER_PROBLEMS, type PathValidation } from '@common/xplane/installation';
import type { TFunction } from 'i18next';

/** Why a folder is no X-Plane, in the language on the screen. */
export const folderProblems = ({ errors }: Pick<PathValidation, 'errors'>, t: TFunction): string =>
  errors.map((error) => folderProblem(error, t)).join(t('common.comma'));

/** The back end names what is missing after a colon. */
function folderProblem(error: string, t: TFunction): string {
  const [problem, path = ''] = error.split(': ');
  switch (problem) {
    case FOLDER_PROBLEMS.gone:
      return t('setup.folderGone');
    case FOLDER_PROBLEMS.lacksFolder:
      return t('setup.folderLacksFolder', { path });
    case FOLDER_PROBLEMS.lacksFile:
      return t('setup.folderLacksFile', { path });
    default:
      return error;
  }
}
