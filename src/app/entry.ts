/*
 * Evaluates the runtime module before start is loaded and called.
 */
import './runtime';
import { start } from './start';

start();
