import { createContext, type PropsWithChildren, useContext, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBackButton } from '../../platform/back-button/useBackButton';
import { type PresentedSheet, SheetStack } from './SheetStack';

const SheetStackContext = createContext<SheetStack | null>(null);
const PresentedSheetContext = createContext<PresentedSheet | null>(null);

type SheetHostProps = PropsWithChildren<{
  /** Keeps the sheets as they are, but out of sight and reach */
  isHidden?: boolean;
}>;

/**
 * Presents the sheets of everything inside it, above all of that. A sheet's content is drawn here too: of the contexts
 * between the host and the sheet's owner it knows only the screen's navigation.
 */
export function SheetHost({ children, isHidden = false }: SheetHostProps) {
  const [stack] = useState(() => new SheetStack());
  const sheets = useSyncExternalStore(stack.subscribe, stack.getSheets, stack.getSheets);
  useBackButton(!isHidden && sheets.some(({ isLeaving }) => !isLeaving), stack.pressBack);

  return (
    <SheetStackContext.Provider value={stack}>
      {children}
      {sheets.map((sheet) => (
        <PresentedSheetContext.Provider key={sheet.id} value={sheet}>
          <View
            role="dialog"
            aria-modal
            style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}
            pointerEvents="box-none"
          >
            {sheet.element}
            {sheet.isLeaving && <View style={StyleSheet.absoluteFill} />}
          </View>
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
