import type { OAuthProvider } from '../types';

interface SelectTfaDrawerProps {
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
  provider: OAuthProvider;
}

export function SelectTfaDrawer(_props: SelectTfaDrawerProps) {
  return null;
}
