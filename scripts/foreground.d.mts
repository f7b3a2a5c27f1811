/**
 * Types the JavaScript of the same name for TypeScript callers; without `env`, the program gets
 * this process's environment.
 */
export function runInForeground(command: string[], env?: NodeJS.ProcessEnv): void;
