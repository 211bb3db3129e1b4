import { MAX_DYNAMIC_CONTENT_SIZE } from './maxDynamicContentSize';

test('sheets may fill most of the window as it stands, whatever the keyboard leaves of it for a while', () => {
  const resize = (clientWidth: number, clientHeight: number) => {
    Object.defineProperties(document.documentElement, {
      clientWidth: { configurable: true, value: clientWidth },
      clientHeight: { configurable: true, value: clientHeight },
    });
    window.dispatchEvent(new Event('resize'));
    return MAX_DYNAMIC_CONTENT_SIZE;
  };
  expect(resize(400, 800)).toBe(720);
  expect(resize(400, 300)).toBe(720);
  expect(resize(800, 200)).toBe(180);
  expect(resize(800, 400)).toBe(360);
});
