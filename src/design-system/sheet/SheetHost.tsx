import {
  createContext,
  type PropsWithChildren,
  useContext,
  useLayoutEffect,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet } from 'react-native';
import { useBackButton } from '../../platform/back-button/useBackButton';
import { CoverableView } from '../../platform/modal/CoverableView';
import { ModalView } from '../../platform/modal/ModalView';
import { useEscapeKey } from '../../platform/modal/useEscapeKey';
import { globalStyles } from '../theme/globalStyles';
import { reportOpenSheets } from './openSheets';
import { PressShield } from './PressShield';
import { isInTheWay, type PresentedSheet, SheetStack, takesBack, takesEscape } from './SheetStack';

const SheetStackContext = createContext<SheetStack | null>(null);
const PresentedSheetContext = createContext<PresentedSheet | null>(null);

type SheetHostProps = PropsWithChildren<{
  /** Keeps the sheets as they are, but out of sight and reach */
  isHidden?: boolean;
}>;

/**
 * Presents the sheets of everything inside it, above all of that. A sheet's content is rendered here too: of the
 * contexts between the host and the sheet's owner it knows only the screen's navigation.
 */
export function SheetHost({ children, isHidden = false }: SheetHostProps) {
  const [stack] = useState(() => new SheetStack());
  const sheets = useSyncExternalStore(stack.subscribe, stack.getSheets, stack.getSheets);
  const shown = isHidden ? [] : sheets;
  useBackButton(shown.filter(takesBack).length, stack.pressBack);
  useEscapeKey(shown.some(takesEscape), stack.pressEscape);
  const isCovered = shown.some(isInTheWay);
  useLayoutEffect(() => (isCovered ? reportOpenSheets() : undefined), [isCovered]);

  return (
    <SheetStackContext.Provider value={stack}>
      <CoverableView isCovered={isCovered} style={globalStyles.flex}>
        {children}
      </CoverableView>
      {sheets.map((sheet, index) => (
        <PresentedSheetContext.Provider key={sheet.id} value={sheet}>
          <CoverableView
            isCovered={sheets.slice(index + 1).some(isInTheWay)}
            style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}
            pointerEvents="box-none"
          >
            <ModalView
              aria-label={sheet.name}
              aria-modal={sheet.isModal}
              isPaused={sheet.isLeaving || sheet.isBusy}
              style={StyleSheet.absoluteFill}
              pointerEvents="box-none"
            >
              {sheet.element}
            </ModalView>
            <PressShield />
          </CoverableView>
        </PresentedSheetContext.Provider>
      ))}
    </SheetStackContext.Provider>
  );
}

export function useSheetStack(): SheetStack {
  const stack = useContext(SheetStackContext);
  if (!stack) throw new Error('A sheet needs a SheetHost above it');
  return stack;
}

/** The sheet whose content the caller is. */
export function usePresentedSheet(): PresentedSheet {
  const sheet = useContext(PresentedSheetContext);
  if (!sheet) throw new Error('usePresentedSheet is for the content of a sheet');
  return sheet;
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
