export const directions = {
  n: 'N',
  e: 'O',
  s: 'S',
  w: 'W',
};
