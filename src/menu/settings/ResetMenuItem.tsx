import { useState } from 'react';
import { MenuItem, type MenuItemProps } from '../../design-system/menu/MenuItem';
import { ResetDrawer, type ResetDrawerName } from './ResetDrawer';

type ResetMenuItemProps = Omit<MenuItemProps, 'onPress' | 'RightComponent'> & {
  drawer: ResetDrawerName;
  reset: () => Promise<void>;
};

/** A row that resets something once the user has confirmed it. */
export function ResetMenuItem({ drawer, reset, ...props }: ResetMenuItemProps) {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <MenuItem {...props} RightComponent={false} onPress={() => setIsOpen(true)} testID={`open-${drawer}`} />
      <ResetDrawer name={drawer} isOpen={isOpen} onDismiss={() => setIsOpen(false)} reset={reset} />
    </>
  );
}
