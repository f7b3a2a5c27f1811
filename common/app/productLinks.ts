/** The product's addresses on the web. */
export const PRODUCT_LINKS = {
  home: 'https://corvane.example/',
  support: 'https://corvane.example/support',
  community: 'https://corvane.example/community',
  donation: 'https://corvane.example/donate',
  privacy: 'https://corvane.example/privacy',
  download: 'https://corvane.example/download',
  updateFeed: 'https://downloads.corvane.example',
} as const;
