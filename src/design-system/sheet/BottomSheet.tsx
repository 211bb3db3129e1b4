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
    /** What a screen reader says when the sheet opens, where that isn't its title */
    'aria-label'?: string;
    /** Called once when the sheet is gone, unless its owner closed it by `isOpen`. */
    onDismiss?: () => void;
  };

/**
 * The app's one modal sheet. It shows while `isOpen` is true and its screen has the focus. Whatever else closes it, the
 * owner hears of it by `onDismiss` and then turns `isOpen` false.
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

  // Before the browser puts a typed text back: the field in the sheet has its new value by then
  useLayoutEffect(() => {
    latest.current = { isOpen, onDismiss, sheet };
    // A sheet that its owner closes keeps its content while it slides away
    if (isOpen && presented.current) stack.update(presented.current, sheet);
  });

  useFocusEffect(
    useCallback(() => {
      if (!isOpen) return;
      dismissKeyboard();
      let isClosedByOwner = false;
      const id = stack.open(latest.current.sheet, () => {
        if (!isClosedByOwner) latest.current.onDismiss?.();
      });
      presented.current = id;
      return () => {
        isClosedByOwner = !latest.current.isOpen;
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
    // Without a backdrop, the sheet stands beside the screen, not above it
    isModal: withBackdrop,
    closesOnBack: enablePanDownToClose || (withBackdrop && !disableBackdropPress),
    closesOnEscape: withBackdrop ? !disableBackdropPress : enablePanDownToClose,
  };
}
