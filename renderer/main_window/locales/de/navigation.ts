export const navigation = {
  compass: 'Kompassrichtung',
};
