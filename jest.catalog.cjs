// Only the bundler knows `require.context`, with which a language's folder gathers its files
const CODE = `
  const files = require('node:fs').readdirSync(__dirname).filter((name) => name.endsWith('.json'));
  exports.messages = Object.assign({}, ...files.map((name) => require('./' + name)));
`;
module.exports = { process: () => ({ code: CODE }) };
