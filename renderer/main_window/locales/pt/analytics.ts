export const analytics = {
  consent: {
    title: 'Ajude a melhorar o Corvane',
    description:
      'Compartilhe dados de uso anônimos para vermos quais recursos são usados e onde concentrar o trabalho. Fica desativado até você ativar, e você pode mudar isso quando quiser em Configurações > Suporte.',
    collectedTitle: 'O que é compartilhado',
    collected:
      'Os recursos, configurações e opções de voo que você usa, como o aplicativo funciona (tempo de abertura, tamanho da janela, erros), além da versão do aplicativo e do X\u2011Plane, do sistema operacional e da região.',
    notCollectedTitle: 'O que nunca é compartilhado',
    notCollected:
      'Seu endereço IP, caminhos de arquivos, nomes de aplicativos complementares, ID do SimBrief ou qualquer coisa que você digite.',
    privacyLink: 'Política de privacidade',
    accept: 'Compartilhar dados de uso',
    decline: 'Não, obrigado',
  },
};
