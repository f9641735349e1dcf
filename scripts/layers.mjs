/** The lint rule that keeps the layers apart: each imports only those before it, and no feature another. */
import path from 'node:path';

const root = path.dirname(import.meta.dirname);

/** From the lowest to the highest. The group that a pattern captures is a feature's name. */
const layers = [
  /^device\//,
  /^(?:core\/|strings\b)/,
  /^(?:widgets|Component\/Controller\/CustomQRScan)\//,
  /^forms\//,
  /^Component\/Controller\/(\w+)\//,
  /^app\//,
];

/** What stands around the app, and must never get into it. */
const outside = /^(?:e2e|sandbox|scripts|simulatedReader|tests)\//;

function placeOf(file) {
  const height = layers.findIndex((layer) => layer.test(file));
  return height < 0 ? undefined : { height, feature: layers[height].exec(file)[1] };
}

function faultOf(file, source) {
  const target = source.startsWith('.')
    ? path.posix.join(file, '..', source)
    : path.posix.normalize(source.replace(/^@\//, ''));
  const [from, to] = [placeOf(file), placeOf(target)];
  if (from && outside.test(target)) return 'The app imports nothing that only builds or tests it.';
  if (!from || !to) return undefined;
  if (to.height > from.height) return 'A layer imports only the layers below it.';
  if (from.feature && to.feature && from.feature !== to.feature)
    return 'What two features need belongs to a layer below both.';
  // What the sandbox shares is run by Node as it is, and names its files with their endings.
  if (source.startsWith('../') && !source.endsWith('.ts')) return `Name the room: "@/${target}".`;
  return undefined;
}

function create(context) {
  const file = path.relative(root, context.filename).replaceAll(path.sep, '/');
  function check({ source }) {
    const message = typeof source?.value === 'string' && faultOf(file, source.value);
    if (message) context.report({ node: source, message });
  }
  return {
    ImportDeclaration: check,
    ImportExpression: check,
    TSImportType: check,
    ExportNamedDeclaration: check,
    ExportAllDeclaration: check,
    CallExpression: ({ callee, arguments: [source] }) => callee.name === 'require' && check({ source }),
  };
}

export default { meta: { name: 'house' }, rules: { layers: { create } } };
