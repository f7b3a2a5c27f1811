export const navigation = {
  compass: 'Compass heading',
} as const;
