/** Marks the entry of a menu that deletes something. */
export const destructiveItemClass = 'text-destructive data-[highlighted]:text-destructive';
