/** The name of a table or column as SQL takes it, whatever it is made of. */
export const quoteSqlName = (name: string): string => `"${name.replaceAll('"', '""')}"`;
