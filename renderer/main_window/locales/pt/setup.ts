/**
 * First-run text for locating X-Plane. missing speaks of a known folder that has vanished, perhaps
 * with its drive, and stillMissing follows a failed recheck. wrongFolder rejects a chosen path,
 * and the folderLacks texts name the item that was not found.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Escolha sua instalação do X-Plane para começar',
  onComputer: 'Escolha a pasta do X-Plane no Corvane, no seu computador.',
  missing: 'O X-Plane não está onde estava. A unidade está conectada?',
  stillMissing: 'Ainda não está lá. Conecte a unidade ou escolha outra pasta.',
  wrongFolder:
    '{{path}} não é uma pasta do X-Plane. Escolha a pasta onde está o próprio simulador, geralmente chamada X-Plane 12.',
  selectFolder: 'Escolher pasta do X-Plane',
  changeFolder: 'Mudar pasta',
  failedToBrowse: 'Não foi possível abrir o seletor de pastas',
  failedToSave: 'Não foi possível salvar',
  folderGone: 'A pasta não existe',
  folderLacksFolder: 'Falta a pasta {{path}}',
  folderLacksFile: 'Falta o arquivo {{path}}',
};
