/*
 * Runs one scenario over a table of accounts: the hook first subscribes to the level record alone,
 * then takes its code from the record that matches the account type, with a null code read as
 * undefined.
 */
import { renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { useInvestorClassification } from './useInvestorClassification';

test.each<[string, object, number | undefined]>([
  ['individual', { user_info: { investor_classification: 2 } }, 2],
  ['corporate', { public_data: { company_details_investor_classification: 2 } }, 2],
  ['individual', { user_info: { investor_classification: null } }, undefined],
])('the investor classification of an %s account comes from its own record', async (type, record, expected) => {
  const app = createTestApp();
  await app.logIn();
  const { result } = renderHook(useInvestorClassification, app);
  expect(app.subscribed()).toEqual(['verification.level']);
  app.notify('verification.level', { type });
  // For the corporate row this 1 must be ignored; for the individual rows the next notification
  // has to replace it.
  app.notify('verification.individual', { user_info: { investor_classification: 1 } });
  app.notify(`verification.${type}`, record);
  expect(result.current.classification).toBe(expected);
});
