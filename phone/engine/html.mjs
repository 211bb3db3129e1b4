/** Converts a colour of React Native, which is a number, to CSS. */
export const colorOf = (color) =>
  typeof color === 'number'
    ? `rgba(${(color >> 16) & 255},${(color >> 8) & 255},${color & 255},${((color >>> 24) & 255) / 255})`
    : 'transparent';

export const escaped = (text) =>
  String(text).replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('"', '&quot;');
