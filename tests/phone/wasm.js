/**
 * Exports the path of sql-wasm.wasm, beside the entry file of sql.js.
 */
const path = require('node:path');

module.exports = path.join(path.dirname(require.resolve('sql.js')), 'sql-wasm.wasm');
