// Checks which whole-px sizes the nominal font sizes become in two windows of different width and
// pixel ratio.
describe('the size of text', () => {
  it.each([
    { width: 360, ratio: 3, sizes: [37, 30, 26, 22, 19, 15, 13, 12, 11, 10, 9] },
    // 14 comes out at 13.36: a ratio of 2 makes that 13.5 first, and 13.5 becomes 14
    { width: 523, ratio: 2, sizes: [38, 31, 27, 23, 19, 16, 14, 13, 12, 11, 10] },
  ])('follows a window of $width px at ratio $ratio', async ({ width, ratio, sizes }) => {
    // The window's width is read when the module loads, so each case sets the width first and then
    // imports a fresh copy.
    jest.resetModules();
    Object.defineProperty(document.documentElement, 'clientWidth', { configurable: true, value: width });
    Object.defineProperty(window, 'devicePixelRatio', { configurable: true, value: ratio });
    const { normalizeFontSize } = await import('./normalizeFontSize');
    expect([40, 32, 28, 24, 20, 16, 14, 13, 12, 11, 10].map(normalizeFontSize)).toEqual(sizes);
  });
});
