import type { ZodType } from 'zod';

/**
 * What the schema of a record has to name: every field that the type has, also one that can be
 * absent, since a field without a schema would be lost on the way.
 */
export type ShapeOf<Fields extends object> = { [Name in keyof Fields]-?: ZodType<Fields[Name]> };
