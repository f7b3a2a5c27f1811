/**
 * Update prompts for two stages: available offers the download, and ready offers the restart that
 * installs it.
 */
export const update = {
  available: {
    title: 'Atualização disponível',
    description: 'O Corvane {{version}} está pronto para baixar',
    download: 'Baixar',
    dismiss: 'Mais tarde',
  },
  ready: {
    title: 'Atualização pronta',
    description: 'O Corvane {{version}} será instalado quando você reiniciar',
    restart: 'Reiniciar agora',
    dismiss: 'Mais tarde',
  },
};
