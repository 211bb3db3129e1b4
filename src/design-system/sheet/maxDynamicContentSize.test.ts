import { MAX_DYNAMIC_CONTENT_SIZE } from './maxDynamicContentSize';

test('sheets may fill most of the current window, whatever the keyboard covers', () => {
  const resize = (height: number, keyboard = 0) => {
    Object.defineProperty(document.documentElement, 'clientHeight', { configurable: true, value: height });
    const visualViewport = { width: 400, height: height - keyboard, scale: 1 };
    Object.defineProperty(window, 'visualViewport', { configurable: true, value: visualViewport });
    window.dispatchEvent(new Event('resize'));
    return MAX_DYNAMIC_CONTENT_SIZE;
  };
  expect(resize(800)).toBe(720);
  expect(resize(800, 300)).toBe(720);
  expect(resize(500)).toBe(450);
});
