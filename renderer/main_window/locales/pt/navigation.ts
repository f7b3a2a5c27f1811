export const navigation = {
  compass: 'Proa da bússola',
};
