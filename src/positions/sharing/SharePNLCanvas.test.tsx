/*
 * Renders the exported picture with missing figures and checks its texts, which `textContent`
 * joins without gaps in the order they are drawn.
 */
import { render } from '@testing-library/react';
import { createTestApp } from '../../testing/createTestApp';
import { exportLayout } from './canvasLayouts';
import { SharePNLCanvas } from './SharePNLCanvas';

test('an unknown return or profit is not shared as 0', () => {
  const result = {
    instrumentName: 'BTC-25JUN27-100000-C',
    direction: 'buy',
    roi: undefined,
    totalProfitLoss: 0.01,
    totalProfitLossUsd: undefined,
    indexPrice: 1,
    positionIndexPrice: 50_000,
    markPrice: 0.02,
    entryPrice: 0,
  } as const;
  // The instrument is an inverse option, so its dollar profit is `totalProfitLossUsd`, which is
  // missing here although `totalProfitLoss` is known.
  const { container } = render(
    <SharePNLCanvas result={result} isAffiliate={false} layout={exportLayout} />,
    createTestApp(),
  );
  expect(container.textContent).toContain('Long-ROI(-)Entry Price');
});
