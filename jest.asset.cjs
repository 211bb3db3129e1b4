// What tests get for an imported image or font.
module.exports = 'asset';
