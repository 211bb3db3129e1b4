/*
 * Keeps the list of open sheets and hands the cards a function that adds to it. A card calls that
 * function through the context with an instrument and a kind of sheet; the list then renders one
 * `Sheet` per entry, which looks up the live position itself. Sheets can open one another through
 * the same function, for instance the limit form from the details. An entry leaves the list when
 * its sheet is dismissed or another one replaces it.
 */
import { type PropsWithChildren, useCallback, useState } from 'react';
import type { AffiliateProgramInfoRecord } from '../api-client/types/records';
import { formatInstrumentName } from '../model/instruments/formatInstrumentName';
import { ZolvantTypes } from '../model/instruments/ZolvantTypes';
import { useCountryOfResidence } from '../verification/useCountryOfResidence';
import { type PositionSheet, PositionSheetsContext } from './cards/PositionSheetsContext';
import { useClosingWays } from './cards/useClosingWays';
import { PositionCloseLimit } from './closing/PositionCloseLimit';
import { PositionCloseMarket } from './closing/PositionCloseMarket';
import { PositionDetailsDrawer } from './details/PositionDetailsDrawer';
import { SharePNLDrawer } from './sharing/SharePNLDrawer';
import { useAffiliateProgram } from './useAffiliateProgram';
import { usePositionsAll } from './usePositionsAll';

interface PositionSheetsProps extends PropsWithChildren {
  /** Without it, the details have no link to the instrument's screen */
  onGoToMarketPress?: (instrumentName: string) => void;
}

type OpenSheet = { name: string; sheet: PositionSheet };

/**
 * Renders the sheets of the position cards inside it. A sheet must stay open as long as its position exists, but the
 * card may be unmounted before: new positions push it out of view.
 */
export function PositionSheets({ onGoToMarketPress, children }: PositionSheetsProps) {
  // Asked for here, once for all sheets, and handed down to the picture.
  const { affiliateProgramInfo } = useAffiliateProgram(useCountryOfResidence());
  const [sheets, setSheets] = useState<OpenSheet[]>([]);
  // With the details open, 'share' gives details and share; a second 'share' drops the first
  // picture and adds its like, so there are still two. 'limit' keeps nothing and leaves only the
  // limit sheet. The empty dependency list keeps the function the same, so opening a sheet doesn't
  // render every card that reads the context.
  const open = useCallback((name: string, sheet: PositionSheet) => {
    // The picture opens above the details, which stay. All others replace the sheet before
    setSheets((before) => [...before.filter((one) => sheet === 'share' && one.sheet === 'details'), { name, sheet }]);
  }, []);
  // `onDismiss` looks for the very object that was opened. A late call from a sheet that has
  // already been replaced finds nothing and leaves its successor open.
  return (
    <PositionSheetsContext value={open}>
      {children}
      {sheets.map((sheet) => (
        // Keyed, so that an open sheet never shows another position
        <Sheet
          key={`${sheet.name} ${sheet.sheet}`}
          {...sheet}
          open={open}
          onDismiss={() => setSheets((present) => present.filter((one) => one !== sheet))}
          onGoToMarketPress={onGoToMarketPress}
          affiliateProgramInfo={affiliateProgramInfo}
        />
      ))}
    </PositionSheetsContext>
  );
}

/**
 * `name` and `sheet` come from the list entry, the rest from `PositionSheets`.
 */
interface SheetProps extends OpenSheet, Pick<PositionSheetsProps, 'onGoToMarketPress'> {
  open: (name: string, sheet: PositionSheet) => void;
  onDismiss: () => void;
  affiliateProgramInfo: AffiliateProgramInfoRecord | null;
}

function Sheet({ name, sheet, open, onDismiss, onGoToMarketPress, affiliateProgramInfo }: SheetProps) {
  const [position] = usePositionsAll({ showAllInstruments: false, instrument: name }).positions;
  const { mayCloseByLimit, mayCloseByMarket } = useClosingWays(name);
  const parts = ZolvantTypes.splitInstrument(name);
  // A closed position takes its sheet away, even while the user is typing in it. This check has to
  // stay below the hooks, which must run in every render.
  if (!position || !parts) return null;

  // `isOpen` is constant because being in the list is what opens a sheet; closing means leaving
  // the list.
  const props = { isOpen: true, position, onDismiss };
  switch (sheet) {
    // The closing handlers are undefined without the right to use them, and the details then offer
    // no such button. Opening a form from here replaces the details, while the picture is put
    // above them.
    case 'details':
      return (
        <PositionDetailsDrawer
          {...props}
          parts={parts}
          onGoToMarketPress={onGoToMarketPress}
          onLimitClosePress={mayCloseByLimit ? () => open(name, 'limit') : undefined}
          onMarketClosePress={mayCloseByMarket ? () => open(name, 'market') : undefined}
          onShareDrawerOpen={() => open(name, 'share')}
        />
      );
    case 'limit':
      return <PositionCloseLimit {...props} />;
    case 'market':
      // Cancelling and dismissing both just remove the sheet.
      return <PositionCloseMarket {...props} onCancel={onDismiss} />;
    case 'share':
      return (
        <SharePNLDrawer
          isOpen
          onDismiss={onDismiss}
          instrumentName={formatInstrumentName(name)}
          direction={position.direction}
          roi={position.return_on_investment}
          indexPrice={1}
          positionIndexPrice={position.index_price}
          totalProfitLossUsd={position.total_profit_loss_usd}
          totalProfitLoss={position.total_profit_loss}
          markPrice={position.mark_price}
          entryPrice={position.average_price}
          affiliateProgramInfo={affiliateProgramInfo}
        />
      );
  }
}
