import { NavigationContext, NavigationRouteContext, useFocusEffect } from '@react-navigation/native';
import { useCallback, useContext, useLayoutEffect, useRef } from 'react';
import { dismissKeyboard } from '../../platform/modal/dismissKeyboard';
import { readText } from '../text/readText';
import { useSheetStack } from './presentedSheet';
import { type ContentProps, hasUsualFrame, Sheet } from './Sheet';
import type { SheetFrameProps } from './SheetFrame';
import type { SheetContent } from './SheetStack';

export type BottomSheetProps = SheetFrameProps &
  ContentProps & {
    isOpen: boolean;
    /**
     * Read by screen readers when the sheet opens, and again when it changes: content that takes the place of other content
     * needs a name of its own. Default: the title
     */
    'aria-label'?: string;
    /** Called once after the sheet has closed, unless the parent closed it with `isOpen`. */
    onDismiss?: () => void;
  };

/**
 * The app's modal sheet. It shows while `isOpen` is true and its screen has the focus. When it is closed in any other
 * way, `onDismiss` is called, and the parent has to set `isOpen` to false.
 */
export function BottomSheet({ isOpen, onDismiss, 'aria-label': name, ...props }: BottomSheetProps) {
  const stack = useSheetStack();
  const navigation = useContext(NavigationContext);
  const route = useContext(NavigationRouteContext);
  const presented = useRef<number>(undefined);

  const sheet: SheetContent = {
    ...describeClosing(props),
    name: name ?? (readText(props.title) || undefined),
    hasUsualFrame: hasUsualFrame(props),
    element: <Sheet navigation={navigation} route={route} {...props} />,
  };
  const latest = useRef({ isOpen, onDismiss, sheet });

  // A layout effect, so that the field in the sheet has its new value before the browser restores the old text
  useLayoutEffect(() => {
    latest.current = { isOpen, onDismiss, sheet };
    // A sheet that the parent closes keeps its content while it slides away
    if (isOpen && presented.current) stack.update(presented.current, sheet);
  });

  useFocusEffect(
    useCallback(() => {
      if (!isOpen) return;
      dismissKeyboard();
      let isClosedByParent = false;
      const id = stack.open(latest.current.sheet, () => {
        if (!isClosedByParent) latest.current.onDismiss?.();
      });
      presented.current = id;
      return () => {
        isClosedByParent = !latest.current.isOpen;
        presented.current = undefined;
        stack.close(id);
      };
    }, [isOpen, stack]),
  );

  return null;
}

function describeClosing({
  withBackdrop = true,
  disableBackdropPress = false,
  enablePanDownToClose = true,
  isBusy = false,
}: SheetFrameProps) {
  return {
    isBusy,
    // Without a backdrop, the screen behind the sheet can still be used
    isModal: withBackdrop,
    closesOnBack: enablePanDownToClose || (withBackdrop && !disableBackdropPress),
    closesOnEscape: withBackdrop ? !disableBackdropPress : enablePanDownToClose,
  };
}
