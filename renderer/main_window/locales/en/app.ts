export const app = {
  offline: "You're offline. Weather, traffic and maps will update when you reconnect.",
} as const;
