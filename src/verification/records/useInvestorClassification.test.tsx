import { renderHook } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { useInvestorClassification } from './useInvestorClassification';

test.each([
  ['individual', { user_info: { investor_classification: 2 } }],
  ['corporate', { public_data: { company_details_investor_classification: 2 } }],
])('the investor class of an account that is %s comes from its own record', async (type, record) => {
  const app = createTestApp();
  await app.logIn();
  const { result } = renderHook(useInvestorClassification, app);
  expect(app.subscribed()).toEqual(['verification.level']);
  app.notify('verification.level', { type });
  app.notify('verification.individual', { user_info: { investor_classification: 1 } });
  app.notify(`verification.${type}`, record);
  expect(result.current).toBe(2);
});
