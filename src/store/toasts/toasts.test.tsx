import { act, renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { removeAllToasts, removeToast, toastsSelector } from './toastsSlice';
import { useToast } from './useToast';

const nextFrame = () => act(() => new Promise<void>((resolve) => requestAnimationFrame(() => resolve())));

test('toasts come with the next frame, the newest first, and no more than twelve are held', async () => {
  const app = createTestApp();
  const { store } = app;
  const { result } = renderHook(useToast, app);
  const held = () => toastsSelector(store.getState()).map(({ id }) => id);

  const ids = Array.from({ length: 13 }, () => result.current.showToast({ bottomText: 'Saved' }));
  expect(new Set(ids).size).toBe(13);
  expect(held()).toEqual([]);
  await nextFrame();
  expect(held()).toEqual(ids.slice(0, 12).reverse());

  const [first = '', second = ''] = ids;
  store.dispatch(removeToast(second));
  expect(held()).toHaveLength(11);
  expect(held()).toContain(first);

  const late = result.current.showToast({ bottomText: 'Late' });
  store.dispatch(removeAllToasts());
  await nextFrame();
  expect(held()).toEqual([late]);
});
