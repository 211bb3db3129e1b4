/*
 * Runs the hook for the sheet with the terms in Panama against canned answers, its boolean
 * argument saying whether the sheet is open.
 */
import { act, renderHook } from '@testing-library/react';
import { Linking } from 'react-native';
import { createTestApp } from '../../testing/createTestApp';
import { usePanamaTerms } from './usePanamaTerms';

/**
 * The address ends in a space on purpose: the test expects it to be opened without one.
 */
const publish = (version: number) => {
  const urls = { pdf: `https://zolvant.example/${version}.pdf ` };
  return { panama: { current: { general_terms: { version, urls } } } };
};

test('opening the sheet loads the current terms, and newer ones reset the checkbox', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const answers = { 'public/get_legal_document_info': publish(1) };
  const app = createTestApp(answers);
  await app.logIn();
  const { result, rerender } = renderHook(usePanamaTerms, { wrapper: app.wrapper, initialProps: true });
  expect(result.current.areLoaded).toBe(false);
  await act(async () => {});
  act(() => result.current.setIsTicked(true));
  expect(result.current).toMatchObject({ areLoaded: true, isTicked: true });

  // Closing and reopening with version 2 published has to load again. Until that answer arrives
  // the terms don't count as loaded, and afterwards the tick given for version 1 is gone.
  rerender(false);
  answers['public/get_legal_document_info'] = publish(2);
  rerender(true);
  expect(result.current.areLoaded).toBe(false);
  await act(async () => {});
  expect(result.current).toMatchObject({ areLoaded: true, isTicked: false });
  result.current.read();
  expect(openURL.mock.calls).toEqual([['https://zolvant.example/2.pdf']]);
});
