import { type PropsWithChildren, useEffect, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { useBackButton } from '../../platform/back-button/useBackButton';
import { CoverableView } from '../../platform/modal/CoverableView';
import { ModalView } from '../../platform/modal/ModalView';
import { useEscapeKey } from '../../platform/modal/useEscapeKey';
import { HideableView } from '../../platform/touch/HideableView';
import { whenIdle } from '../layout/whenIdle';
import { globalStyles } from '../theme/globalStyles';
import { DoubleTapShield } from './DoubleTapShield';
import { reportOpenSheets } from './openSheets';
import { PresentedSheetContext, SheetStackContext } from './presentedSheet';
import { Sheet } from './Sheet';
import { isBlocking, SheetStack, takesBack, takesEscape } from './SheetStack';

/** ms without an open sheet before the frame of the next one is prepared */
const PREPARE_AFTER_MS = 2000;

type SheetHostProps = PropsWithChildren<{
  /** Renders the frame of the next sheet ahead, which takes as long as the content of most sheets */
  preparesSheets?: boolean;
}>;

/**
 * Shows the sheets of all its descendants above them. Their content is rendered here, too: of the contexts between the
 * host and a sheet's parent, it only gets the navigation.
 */
export function SheetHost({ children, preparesSheets = false }: SheetHostProps) {
  const [stack] = useState(() => new SheetStack());
  const sheets = useSyncExternalStore(stack.subscribe, stack.getSheets, stack.getSheets);
  useBackButton(sheets.filter(takesBack).length, stack.pressBack);
  useEscapeKey(sheets.some(takesEscape), stack.pressEscape);
  const isCovered = sheets.some(isBlocking);
  useLayoutEffect(() => (isCovered ? reportOpenSheets() : undefined), [isCovered]);

  const isPreparing = preparesSheets && sheets.every(({ isSpare }) => isSpare);
  const windowHeight = useWindowDimensions().height;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a frame is only valid for the height it was rendered at
  useEffect(() => {
    if (!isPreparing) return;
    let cancel: (() => void) | undefined;
    const timer = setTimeout(() => {
      cancel = whenIdle(() => {
        cancel = stack.prepare(<Sheet isSpare />);
      });
    }, PREPARE_AFTER_MS);
    return () => {
      clearTimeout(timer);
      cancel?.();
    };
  }, [isPreparing, windowHeight, stack]);

  return (
    <SheetStackContext.Provider value={stack}>
      <CoverableView isCovered={isCovered} style={globalStyles.flex}>
        {children}
        <DoubleTapShield isDownAtFirst />
      </CoverableView>
      {sheets.map((sheet, index) => (
        <PresentedSheetContext.Provider key={sheet.id} value={sheet}>
          <HideableView
            isHidden={sheet.isSpare}
            style={[StyleSheet.absoluteFill, sheet.isSpare && styles.spare]}
            pointerEvents={sheet.isSpare ? 'none' : 'box-none'}
          >
            <CoverableView
              isCovered={sheets.slice(index + 1).some(isBlocking)}
              style={StyleSheet.absoluteFill}
              pointerEvents="box-none"
            >
              <ModalView
                aria-label={sheet.name}
                aria-modal={sheet.isModal}
                isOpen={!sheet.isSpare && !sheet.isLeaving}
                isPaused={sheet.isLeaving || sheet.isBusy}
                style={StyleSheet.absoluteFill}
                pointerEvents="box-none"
              >
                {sheet.element}
              </ModalView>
              {!sheet.isSpare && <DoubleTapShield />}
            </CoverableView>
          </HideableView>
        </PresentedSheetContext.Provider>
      ))}
    </SheetStackContext.Provider>
  );
}

const styles = StyleSheet.create({ spare: { opacity: 0 } });
