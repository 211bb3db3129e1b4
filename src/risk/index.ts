// The public interface of the risk calculations. It is complete on purpose, though the app doesn't use all of it yet.

export type * from './analyzer/AnalyzerState';
export { getEquityOffsetArray, getEquityOffsetArrayForAll, getLinearOffset } from './analyzer/equityOffsets';
export * from './analyzer/selectors';
export * from './enums';
export * from './instruments/impliedRates';
export * from './instruments/instrumentNames';
export { marketDataOf } from './instruments/marketDataOf';
export { sortingInstrumentsPredicate } from './instruments/sortingInstrumentsPredicate';
export { mergeGraphLines, sanitizeNumber, sumLines, sumTwoArrays } from './lines/lines';
export { createEmptyTotalRow, getWorstPMColumn } from './margins/scenarios';
export { calculateMarginsForPosition } from './margins/standardMargins';
export { black76, calculateOptionPrices, calculateOptionPrices3dSurface, RangeType } from './options/optionPrices';
export {
  getAllExpirations,
  getSurfaceRange,
  getTickersByExpiry,
  getVolatilitySurface,
} from './options/volatilitySurface';
export * from './positions/getPositionsCalculations';
export { getPositionUsableValues } from './positions/getPositionUsableValues';
export { mergePositions } from './positions/mergePositions';
export { calculatePositionsPnl } from './profit/calculatePositionsPnl';
export { calculateFuturePnl, calculateOptionPnl } from './profit/currentPnl';
export { getAllCcyPnlSum } from './profit/getAllCcyPnlSum';
export { getPositionValuesForDomain } from './profit/getPositionValuesForDomain';
export * from './records';
