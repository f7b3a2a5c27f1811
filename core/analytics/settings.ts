/** The usage service that this build sends to. Without an address and a key nothing is ever sent. */
export const ANALYTICS_SERVICE = {
  address: import.meta.env.VITE_ANALYTICS_ADDRESS ?? '',
  projectKey: import.meta.env.VITE_ANALYTICS_KEY ?? '',
};
