const {
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('woff2', 'wasm');

// A module runs when something of it is first used, so that the start runs only what it shows.
// What acts without being called is listed in src/features.ts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// The edition's values are written into the compiled modules, which the cache would otherwise
// hand to the next edition.
const settings = Object.entries(process.env).filter(([name]) =>
  /^(EDITION|EXPO_PUBLIC)_/.test(name),
);
config.cacheVersion = JSON.stringify([
  settings.sort(),
  readFileSync(`${__dirname}/app.config.ts`, 'utf8'),
]);

/**
 * The reader of documents fetches its worker, character maps, fonts and decoders when a document
 * needs them: the app serves them as they are.
 */
function serveReaderParts() {
  const source = `${__dirname}/node_modules/pdfjs-dist`;
  const { version } = require('pdfjs-dist/package.json');
  const target = `${__dirname}/public/pdfjs-${version}`;
  if (existsSync(`${target}/files.json`)) return;
  rmSync(target, { recursive: true, force: true });
  // Several bundles can be made at once: the folder appears whole.
  const part = `${__dirname}/public/.${process.pid}`;
  mkdirSync(part, { recursive: true });
  cpSync(`${source}/legacy/build/pdf.worker.min.mjs`, `${part}/pdf.worker.min.mjs`);
  for (const name of ['cmaps', 'standard_fonts', 'wasm'])
    cpSync(`${source}/${name}`, `${part}/${name}`, { recursive: true });
  // What is taken along with a document.
  const files = readdirSync(part, { recursive: true }).map((name) => name.replace(/\\/g, '/'));
  const needed = files.filter(
    (name) => /\.(bcmap|mjs|pfb|ttf|wasm)$/.test(name) && !name.includes('qcms'),
  );
  writeFileSync(`${part}/files.json`, JSON.stringify(needed));
  try {
    renameSync(part, target);
  } catch {
    rmSync(part, { recursive: true });
  }
}
serveReaderParts();

module.exports = config;
