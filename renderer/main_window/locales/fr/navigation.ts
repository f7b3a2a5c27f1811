export const navigation = {
  compass: 'Cap au compas',
};
