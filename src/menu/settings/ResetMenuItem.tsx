/*
 * Pairs a menu entry with its confirmation drawer and holds the open state that links them.
 * Pressing the entry only opens the drawer; the reset is handed on and runs when the user confirms
 * there.
 */
import { useState } from 'react';
import { MenuItem, type MenuItemProps } from '../../design-system/menu/MenuItem';
import { ResetDrawer, type ResetDrawerName } from './ResetDrawer';

type ResetMenuItemProps = Omit<MenuItemProps, 'onPress' | 'RightComponent'> & {
  drawer: ResetDrawerName;
  reset: () => Promise<void>;
};

/** An entry that resets something after a confirmation. */
export function ResetMenuItem({ drawer, reset, ...props }: ResetMenuItemProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <MenuItem {...props} RightComponent={false} onPress={() => setIsOpen(true)} testID={`open-${drawer}`} />
      <ResetDrawer name={drawer} isOpen={isOpen} onDismiss={() => setIsOpen(false)} reset={reset} />
    </>
  );
}
