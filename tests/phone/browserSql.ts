/*
 * Starts sql.js without options, so it locates its WebAssembly file itself.
 */
import initSqlJs from 'sql.js';

export const loadEngine = () => initSqlJs();
