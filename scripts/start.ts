/*
 * Builds the program and runs it in this terminal, with this process's environment.
 */
import { startProgram } from './startProgram';

startProgram();
