export const navigation = {
  compass: 'Rumbo de la brújula',
};
